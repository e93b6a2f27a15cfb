namespace Tilewind.Meta.Promotions;

/// <summary>The uids of the products that the promotions' templates sell.</summary>
internal static class PromotionProducts
{
    public const string Starter = Prefix + "starter";
    public const string Explorer = Prefix + "explorer";
    public const string Double = Prefix + "double";
    public const string Weekend = Prefix + "weekend";
    public const string Sale = Prefix + "sale";

    private const string Prefix = "com.kitewren.qp.promo.";
}
