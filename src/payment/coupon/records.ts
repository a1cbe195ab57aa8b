import type { DiscountType, PromotionType } from '@/common/account';

export interface Discount {
  discountType: DiscountType;
  /** Free days, percent, or hundredths of the currency's unit. */
  amount: number;
  promotionType?: PromotionType;
  /** By language code. */
  metadata?: Record<string, { name: string; description: string } | undefined>;
}

export interface PriceCalculation {
  /** What is due today, in hundredths of the currency's unit. */
  netPrice?: number;
  discounts?: Discount[];
}
