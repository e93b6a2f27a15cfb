/*
 * Draws a booster from the configured table, adds it to the player's inventory and shows it in a
 * modal. Setup has to run before the modal is shown, since OnShow only displays what Setup has
 * drawn and given. The table is read when the context is initialized and again when LevelAdsConfig
 * is updated, until the context is disposed.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Starting;

/// <summary>Gives a randomly drawn booster to a player who has watched a video before a level.</summary>
public sealed class StartLevelAdRewardController : BaseModalsController<IStartLevelAdRewardViewPresenter>
{
    /// <summary>
    /// Given with the extra move booster when the table is empty, so that a watched video still
    /// brings a reward.
    /// </summary>
    private const int FallbackAmount = 2;

    private static readonly HashSet<Type> s_requiredConfigs = [typeof(LevelAdsConfig)];

    /// <summary>How many of each booster a draw gives.</summary>
    private readonly Dictionary<string, int> _boostersGacha = [];

    private IPlayerManager _playerManager = null!;
    private Action? _onPlayButtonClick;
    private Stage _currentStage;
    private string _boosterUid = "";
    private int _boosterValue;

    /// <summary>Draws a booster and gives it. The modal presents it, unless the player has begun the level meanwhile.</summary>
    public void Setup(Stage stage, Action onPlayButtonClick)
    {
        _currentStage = stage;
        _onPlayButtonClick = onPlayButtonClick;
        // The draw fills the uid and the amount that the inventory calls below use, so it has to
        // come first.
        Roll();
        IInventory inventory = _playerManager.Player!.Inventory;
        inventory.BonusBooster = _boosterUid;
        inventory.AddBooster(_boosterUid, _boosterValue);
        _playerManager.MarkDirty(force: true);
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        // The event is static and would keep this controller alive and updating after its
        // disposal.
        Config.Config.OnConfigUpdated -= SetupConfigs;
        _onPlayButtonClick = null;
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _playerManager = context.Resolve<IPlayerManager>();
        SetupConfigs(context.Resolve<IConfig>(), updatedConfigs: null);
        Config.Config.OnConfigUpdated -= SetupConfigs;
        Config.Config.OnConfigUpdated += SetupConfigs;
    }

    protected override void OnShow()
    {
        base.OnShow();
        View!.Setup(_boosterUid, _boosterValue, _currentStage, PlayButtonClicked);
    }

    /// <summary>
    /// Closes the modal before the level is started, so that the reward does not stay on top of it.
    /// </summary>
    private void PlayButtonClicked()
    {
        OnCloseButtonClicked();
        _onPlayButtonClick?.Invoke();
    }

    private void SetupConfigs(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // A null set means the first load: the comparison with false then fails and the table is
        // read. An update that does not include LevelAdsConfig leaves the table as it is.
        if (updatedConfigs?.Overlaps(s_requiredConfigs) == false)
            return;

        _boostersGacha.Clear();
        LevelAdsConfig ads = config.TryGetDefaultFromDictionary<LevelAdsConfig>();
        // With no config the loop does not run and the table stays empty, which leads Roll to its
        // fallback. Entries without a key are skipped, and of two with the same key the later one
        // counts.
        for (int i = 0; !ads.IsNull() && i < ads.BoostersGachaFbLength; i++)
        {
            if (ads.BoostersGachaFb(i) is { Key: { } uid } entry)
                _boostersGacha[uid] = entry.Value;
        }
    }

    /// <summary>Draws a booster. All are equally likely, regardless of their amounts.</summary>
    private void Roll()
    {
        if (_boostersGacha.Count == 0)
        {
            (_boosterUid, _boosterValue) = (InventoryItems.ExtraMoveBooster, FallbackAmount);
            QzvDebug.LogError(LogCat.Config, "LevelAdsConfig.BoostersGachaFb is null. It shouldn't be ever");
            return;
        }

        (_boosterUid, _boosterValue) = _boostersGacha.ElementAt(ShowRandom.Between(0, _boostersGacha.Count));
    }
}
