using System.Globalization;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Meta.Wallet;

namespace Tilewind.Ui.Rewards;

/// <summary>A reward in little room: one currency as its icon and amount, several as one gift.</summary>
public sealed class GenericRewardComponent : ContextedUiBehaviour
{
    [Authored]
    internal UiImage _rewardIcon = null!;

    [Authored]
    internal UiText _rewardAmount = null!;

    [Authored]
    internal Sprite? _multipleRewardsIcon;

    [Authored]
    internal SceneObject _textHolder = null!;

    private CurrencyIconsLoader _iconsLoader = null!;

    /// <summary>Counts the changes, so that an icon that arrives late does not replace a newer one.</summary>
    private int _version;

    /// <summary>A null or empty list changes nothing.</summary>
    public void Setup(IReadOnlyList<DictStringIntT>? rewards)
    {
        if (rewards is { Count: > 0 })
            Show(rewards.Count, rewards[0].Key, rewards[0].Value);
    }

    /// <summary>Shows the reward of a configuration row's vector.</summary>
    public void Setup(Func<int, DictStringInt?> getReward, int count)
    {
        if (count > 0 && getReward(0) is { } first)
            Show(count, first.Key, first.Value);
    }

    public void Clear()
    {
        _version++;
        _rewardIcon.OrNull()?.Sprite = null;
        _rewardAmount.OrNull()?.Text = "";
    }

    protected override void InitWithContextInternal(IContext context) => _iconsLoader = context.Resolve<CurrencyIconsLoader>();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Clear();
    }

    private void Show(int count, string? firstUid, int firstAmount)
    {
        LazyInit();
        _version++;
        _textHolder.SetActive(count == 1);
        if (count > 1)
        {
            _rewardIcon.Sprite = _multipleRewardsIcon;
            return;
        }

        _rewardAmount.Text = firstAmount.ToString(CultureInfo.InvariantCulture);
        LoadIcon(firstUid ?? "", _version).Forget();
    }

    private async Task LoadIcon(string uid, int version)
    {
        Sprite? icon = await _iconsLoader.LoadAndGetCurrencySpriteAsync(uid, logError: true);
        if (version == _version)
            _rewardIcon.Sprite = icon;
    }
}
