/*
 * Init resolves the services, SetLevel picks the level, and RefreshPanel then builds the row, so
 * the three are called in that order. RefreshPanel matches the number of copied items to the
 * level's startup boosters, lets LayOut place them and size the root, and initializes each item
 * with its config. An item's wish for more comes back through OnBoosterClicked and leaves as
 * onBoosterPurchaseClickEvent.
 */
using System.Numerics;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Core;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Ads;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Widgets.Boosters;

/// <summary>A row with the boosters that a level can start with, led by a button for a free one while a video is ready.</summary>
public sealed class BoostsListPanel : QzvComponent
{
    /// <summary>Resized to fit the buttons.</summary>
    [Authored]
    internal UiRect _root = null!;

    /// <summary>
    /// The width reserved for each slot; the buttons themselves are not resized to it.
    /// </summary>
    [Authored]
    internal float _buttonWidth = 50;

    [Authored]
    internal float _spacing = 10;

    /// <summary>
    /// Added to the root once on the left and once on the right.
    /// </summary>
    [Authored]
    internal float _margin = 5;

    [Authored]
    internal UiButton _freeBoostButton = null!;

    /// <summary>Its parent holds the copies.</summary>
    [Authored]
    internal BoostListItem _boostButtonTemplate = null!;

    /// <summary>
    /// Kept between refreshes and brought to the needed count each time, in the order of the
    /// level's booster uids.
    /// </summary>
    private readonly List<BoostListItem> _boostButtonsInstances = [];
    private ProgressionLevelConfig? _levelConfig;
    private VideoAdManager? _videoAdManager;
    private IPlayerManager? _playerManager;
    private IBoosterManager _boosterManager = null!;
    private ILocalizationManager _localizationManager = null!;
    private ILockManager? _lockManager;
    private IConfig _config = null!;

    /// <summary>Raised with the booster that the player wants to buy.</summary>
    public event Action<BoosterConfig>? onBoosterPurchaseClickEvent;

    public void Init(IContext context)
    {
        _videoAdManager = context.Resolve<VideoAdManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _boosterManager = context.Resolve<IBoosterManager>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _lockManager = context.Resolve<ILockManager>();
        _config = context.Resolve<IConfig>();
    }

    /// <summary>Sets the level whose boosters the next <see cref="RefreshPanel"/> shows.</summary>
    public void SetLevel(ProgressionLevelConfig levelConfig) => _levelConfig = levelConfig;

    /// <summary>Leaves the panel as it is before <see cref="Init"/>, and for a level without startup boosters.</summary>
    public void RefreshPanel()
    {
        // A player without an inventory also ends the refresh here.
        if (_playerManager?.PlayerInventory is not { } inventory
            || _lockManager is null
            || _levelConfig?.TrueStartupBoosts() is not { } uids)
        {
            return;
        }

        IDictionary<string, BoosterConfig> boosters = _config.Get<BoosterConfig>()!;
        Transform parent = _boostButtonTemplate.Transform.Parent!;
        // Comes before LayOut, which reads the list, and gives the Zip below one button for each
        // uid.
        Util.SetListItemInstancesExactCount(_boostButtonsInstances, uids.Count, _boostButtonTemplate, parent);
        // A missing ad manager counts as no video. The query also asks for an analytics event, so
        // refreshing more often than needed adds to the log.
        LayOut(_videoAdManager?.IsAdAvailable(nameof(BoostsListPanel), "level_booster", logAnalyticsEvent: true) == true);
        foreach ((BoostListItem button, string uid) in _boostButtonsInstances.Zip(uids))
        {
            button.SceneObject.SetActive(true);
            // A uid without a booster config throws here, which leaves the remaining buttons
            // without their data.
            button.Init(boosters[uid], inventory, _boosterManager, _lockManager, _localizationManager, OnBoosterClicked);
        }
    }

    /// <summary>
    /// The template serves only for copying and is not itself part of the row.
    /// </summary>
    protected override void OnCreated() => _boostButtonTemplate.SceneObject.SetActive(false);

    private void LayOut(bool showsFreeButton)
    {
        _freeBoostButton.SceneObject.SetActive(showsFreeButton);
        // The free button takes slot 0 when shown and moves the boosters one place to the right.
        List<UiRect> slots = _boostButtonsInstances.ConvertAll(static button => button.RectTransformRef);
        if (showsFreeButton)
            slots.Insert(0, _freeBoostButton.Rect);

        // Three boosters and the free button make 4 slots: 50 * 4 + 10 * 3 = 230, and the root
        // becomes 240 wide. Max keeps the spacing at zero for an empty row.
        float total = (_buttonWidth * slots.Count) + (_spacing * Math.Max(slots.Count - 1, 0));
        _root.SizeDelta = _root.SizeDelta with { X = total + (2 * _margin) };
        // Places slot centres around the middle of the row; the 4 slots of 230 land at -90, -30,
        // 30 and 90.
        for (int i = 0; i < slots.Count; i++)
            slots[i].AnchoredPosition = new Vector2(((i + 0.5f) * _buttonWidth) + (i * _spacing) - (total / 2), 0);
    }

    private void OnBoosterClicked(BoosterConfig booster) => onBoosterPurchaseClickEvent?.Invoke(booster);
}
