declare module 'react-native-razorpay' {
  const RazorpayCheckout: {
    /** Rejects when the customer closes the window, or the payment fails in it. */
    open(options: Record<string, unknown>): Promise<unknown>;
  };
  export default RazorpayCheckout;
}
