interface PictureProps {
  src: string;
  alt: string;
  className?: string;
  loading?: 'lazy';
}

/** One that can't be loaded leaves its place empty, without the browser's sign for it. */
export const Picture = ({ src, alt, ...image }: PictureProps) => (
  <img
    // Another address gets a picture of its own, which may be seen again.
    key={src}
    src={src}
    alt={alt}
    {...image}
    onError={({ currentTarget }) => {
      currentTarget.style.visibility = 'hidden';
    }}
  />
);
