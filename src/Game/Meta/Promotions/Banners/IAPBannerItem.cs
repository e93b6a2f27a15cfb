using System.Globalization;
using FBConfig;
using Tilewind.Core.Components;
using Tilewind.Meta.Purchases;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Promotions.Banners;

/// <summary>One reward on a banner: an icon or a short text, and a subtitle.</summary>
public sealed class IAPBannerItem : QzvComponent
{
    [Authored]
    internal UiImage _icon = null!;

    [Authored]
    internal UiText _text = null!;

    [Authored]
    internal LocalizedTextPro _subtitleText = null!;

    /// <summary>Counts the coins or the boosters of a reward. A booster that lasts for a time counts as one.</summary>
    public static long GetRewardsNumber(IReadOnlyDictionary<string, long> rewards, SubtitleType type) => type switch
    {
        SubtitleType.Coins => rewards.GetValueOrDefault(WalletCurrencies.RegularCurrency),
        SubtitleType.Boosters => rewards
            .Where(static reward => InventoryItems.BoosterUids.Contains(reward.Key))
            .Sum(static reward => InventoryItems.IsInfinite(reward.Key) ? 1 : reward.Value),
        _ => 0,
    };

    /// <param name="item">What to show.</param>
    /// <param name="storeItem">Without it, a subtitle that counts stays as it is.</param>
    public void Apply(IAPBannerItemConfig item, IAPStoreMarketItemConfig? storeItem = null)
    {
        (_icon.Sprite, _text.Text) = (item.Icon, item.Text);
        _icon.SceneObject.SetActive(item.Icon is not null);
        _text.SceneObject.SetActive(item.Icon is null);
        if (item.SubtitleSubtitleType == SubtitleType.LocalizedUid)
        {
            _subtitleText.SetTextId(item.SubtitleText);
        }
        else if (item.SubtitleSubtitleType == SubtitleType.RawText)
        {
            _subtitleText.SetRawText(item.SubtitleText);
        }
        else if (storeItem is { } product)
        {
            long number = GetRewardsNumber(product.GetPackReward(), item.SubtitleSubtitleType);
            _subtitleText.SetRawText(number.ToString(CultureInfo.InvariantCulture));
        }
    }
}
