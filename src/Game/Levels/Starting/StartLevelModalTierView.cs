/*
 * Shows the reward of one level stage as a row of currency slots, along with its bonus, star and
 * progress marks. Setup applies the state at once and hides the slots; ShowReward then parses the
 * reward text and starts one icon load per slot. A slot appears when its own load ends in
 * FillAsync. The shared _setupVersion links each load to the Setup that began it, so a view can be
 * set up again while icons are still loading.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Rewards;
using Tilewind.Meta.Wallet;
using Tilewind.Ui;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets.Switchers;

namespace Tilewind.Levels.Starting;

/// <summary>Shows the rewards of one stage of a level.</summary>
public sealed class StartLevelModalTierView : ContextedUiBehaviour
{
    /// <summary>
    /// Its length limits how many currencies can be shown; the slots fill in array order.
    /// </summary>
    [Authored]
    internal UICurrencyBaseComponent[] _rewardComponents = [];

    [Authored]
    internal UiText _rewardPercent = null!;

    [Authored]
    internal SceneObject _checkMarkHolder = null!;

    [Authored]
    internal SceneObject _rewardHolder = null!;

    [Authored]
    internal MaterialSwapper _materialSwapper = new();

    [Authored]
    internal SceneObject _completionOutlineHolder = null!;

    [Authored]
    internal SceneObject _starHolder = null!;

    [Authored]
    internal UiImage _fillerImage = null!;

    [Authored]
    internal Sprite? _defaultStageSprite;

    [Authored]
    internal Sprite? _currentStageCustomSprite;

    [Authored]
    internal UiGroup _canvasGroup = null!;

    /// <summary>
    /// Used for every state except Current, so a passed stage is dimmed as well.
    /// </summary>
    [Authored]
    internal float _lockedCanvasGroupAlpha = 0.4f;

    private CurrencyIconsLoader _currencyIconsLoader = null!;
    private IScreensBuilder _screensBuilder = null!;

    /// <summary>Counts the setups, so that sprites requested by an earlier one are dropped.</summary>
    private int _setupVersion;

    /// <summary>How far the player is with the stage.</summary>
    public enum State
    {
        Locked = 0,
        Current = 1,
        Passed = 2,
    }

    /// <param name="reward">A reward text, such as "regular=50".</param>
    /// <param name="rewardPercent">How much more than usual the level gives.</param>
    public void Setup(string? reward, State state, int rewardPercent, bool showStar)
    {
        // Has to come first, because the lines below need the services that
        // InitWithContextInternal resolves.
        LazyInit();
        // Raised before ShowReward, which hands the new number to its loads; loads from earlier
        // setups no longer match.
        _setupVersion++;
        // Slots stay hidden until their icon arrives, and those without a currency stay hidden for
        // good.
        foreach (UICurrencyBaseComponent slot in _rewardComponents)
            slot.SceneObject.SetActive(false);

        ShowReward(reward);
        bool isReached = state != State.Locked;
        _checkMarkHolder.SetActive(state == State.Passed);
        _completionOutlineHolder.SetActive(state == State.Passed);
        _rewardHolder.SetActive(state != State.Passed);
        _starHolder.SetActive(showStar && isReached && (_screensBuilder.CurrentScreenType & ScreenType.SideMap) == 0);
        _rewardPercent.Text = $"+{rewardPercent}%";
        // Switches the tag's parent, so its background goes with the text. 25 shows "+25%", while
        // zero or less hides the tag.
        _rewardPercent.Transform.Parent!.SceneObject.SetActive(rewardPercent > 0);
        _canvasGroup.Alpha = state == State.Current ? 1 : _lockedCanvasGroupAlpha;
        _fillerImage.Sprite = state == State.Current ? _currentStageCustomSprite : _defaultStageSprite;
        _materialSwapper.SetValue(!isReached);
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        // Stored before the first SetValue, so that the originals and not swapped materials are
        // remembered.
        _materialSwapper.StoreOriginalValues();
    }

    private void ShowReward(string? reward)
    {
        Dictionary<string, int>? amounts =
            RewardsUtility.FilterRewards(RewardsUtility.RewardStringToDict(reward, out List<string> ordering));
        // The pattern fails for null as well as for an empty dictionary; the slots then remain
        // hidden.
        if (amounts is not { Count: > 0 })
        {
            QzvDebug.LogError(LogCat.Match3, "Null or empty reward: " + reward);
            return;
        }

        if (amounts.Count > _rewardComponents.Length)
            QzvDebug.LogError(LogCat.Match3, "More than expected currencies in the level reward: " + reward);

        // Keeps the order of the reward text and skips entries that the filter removed, so
        // amounts[uid] finds its key. Zip stops at the shorter side: three currencies and two
        // slots show the first two.
        IEnumerable<string> shown = ordering.Where(amounts.ContainsKey);
        foreach ((UICurrencyBaseComponent slot, string uid) in _rewardComponents.Zip(shown))
            FillAsync(slot, uid, amounts[uid], _setupVersion).Forget();
    }

    private async Task FillAsync(UICurrencyBaseComponent slot, string uid, int amount, int version)
    {
        Sprite? icon = await _currencyIconsLoader.LoadAndGetCurrencySpriteAsync(uid, logError: true);
        // Much can happen during the load. If Setup runs again, a load started with version 1
        // finds 2 in the field and stops, so an old icon does not replace a new one.
        if (version != _setupVersion || !slot.IsAlive())
            return;

        slot.Setup(icon, amount);
        slot.SceneObject.SetActive(true);
    }
}
