using System.Text.Json.Serialization;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Screens;

namespace Tilewind.Match3.Model.Settings;

/// <summary>Timing and feel of the board; times are in seconds, speeds in cells a second.</summary>
public sealed class M3Settings : IContextInitializable, IContextReleasable
{
    public const string DiscoBallSkin = "DiscoBall";
    public const string SuperDiscoBallSkin = "SuperDiscoBall";

    /// <summary>The tables that these settings read.</summary>
    public static readonly IReadOnlyList<Type> RequiredConfigs =
        [typeof(MechanicTargetingConfig), typeof(SlotMachineOutcomeConfig), typeof(GiantPinataOutcomeConfig)];

    [JsonInclude]
    private List<AutoBoosterSettlePriority> _autoBoosterSettlePriorities = [];

    [JsonInclude]
    private TextInk[] _scoreFontMaterials = [];

    [JsonInclude]
    private FireWorksEffectSettings _fireWorksEffectSettings = new();

    [JsonInclude]
    private BoltBoosterComboAnimSettings _boltBoosterComboAnimSettings = new();

    [JsonInclude]
    private BoltBoosterComboAnimSettings _boltRegularComboAnimSettings = new();

    [JsonInclude]
    private PropellerEffectSettings _propellerEffectSettings = new();

    [JsonInclude]
    private PropellerComboFlightEffectSettings _propellerComboFlightEffectSettings = new();

    private float _superDiscoBall = 1;

    // Indexed by the palette stage.
    [JsonInclude]
    private StageCellBg[] _boardCellBackground = [];

    private LevelHolder? _levelHolder;
    private IScreensBuilder? _screensBuilder;
    private IGameEventResourceManager? _gameEventResourceManager;
    private IGameEventManager? _gameEventManager;

    [JsonInclude]
    private TileDestroySettings _manualMatch = new();

    [JsonInclude]
    private TileDestroySettings _autoMatch = new();

    [JsonInclude]
    private TileDestroySettings _manualMatchWithBoosterFormation = new();

    [JsonInclude]
    private TileDestroySettings _autoMatchWithBoosterFormation = new();

    [JsonInclude]
    private ShakeSettings _blockerPositionShake = new();

    [JsonInclude]
    private ShakeSettings _blockerRotationShake = new();

    [JsonInclude]
    private ShakeSettings _defaultShake = new();

    [JsonInclude]
    private ShakeSettings _bombShake = new();

    [JsonInclude]
    private ShakeSettings _verticalBoosterShake = new();

    [JsonInclude]
    private ShakeSettings _horizontalBoosterShake = new();

    [JsonInclude]
    private ShakeSettings _tuktukShake = new();

    [JsonInclude]
    private ShakeSettings _boltBombShake = new();

    [JsonInclude]
    private ShakeSettings _boltBoltShake = new();

    [JsonInclude]
    private ShakeSettings _bombBombShake = new();

    [JsonInclude]
    private ShakeSettings _dynamiteBoxShake = new();

    /// <summary>Raised whenever <see cref="SuperDiscoBall"/> is set, also to the same value.</summary>
    public event Action? SuperDiscoBallChanged;

    /// <summary>The number of colours that a colour bomb takes, rounded up; more than 1 while an event boosts it.</summary>
    [JsonIgnore]
    public float SuperDiscoBall
    {
        get => _superDiscoBall;
        set
        {
            _superDiscoBall = value;
            SuperDiscoBallChanged?.Invoke();
        }
    }

    [JsonIgnore]
    public bool IsSuperDiscoBallActive => SuperDiscoBall > 1;

    public BoardRevealSettings BoardRevealSettings { get; init; } = new();

    public TileFallingSettings TileFallingSettings { get; init; } = new();

    /// <summary>How the whole board falls when the level is lost.</summary>
    public GridFallAnimSettings GridFallAnim { get; init; } = new();

    /// <summary>The swap speed, in swaps per second.</summary>
    public float SwapSpeed { get; init; }

    /// <summary>How high swapped tiles bounce.</summary>
    public float SwapScale { get; init; }

    public float GlowInOutDuration { get; init; } = 0.5f;

    public float GlowMaxValue { get; init; } = 1.2f;

    public float GlowMinValue { get; init; } = 1;

    public string GlowParam { get; init; } = "_Glow";

    public Tint BoardDimColor { get; init; } = Tint.White;

    public float DimTime { get; init; } = 0.5f;

    public float SpawnAnticipationDelay { get; init; } = 0.4f;

    /// <summary>How much longer every further cell waits.</summary>
    public float SpawnAnticipationWaitTime { get; init; } = 0.025f;

    public int SpawnFxReleaseTime { get; init; } = 8;

    public float InitialBoosterSpawnDelay { get; init; } = 0.3f;

    public float RocketSpeed { get; init; }

    public float RocketAcceleration { get; init; }

    public float PauseAfterRocketHit { get; init; } = 0.1f;

    public float TimeForOneLightning { get; init; } = 0.5f;

    public float TimeBetweenLightnings { get; init; } = 0.5f;

    /// <summary>How long two colour bombs take together.</summary>
    public float BoltBoltPause { get; init; } = 2.1f;

    public float FormationByBoltIntroTime { get; init; } = 0.9f;

    /// <summary>How strong colour bombs are when a level starts and no event boosts them.</summary>
    public float DiscoBallEffectDefaultValue { get; init; } = 1;

    public float BombBombActivationTime { get; init; }

    public float TukTukSpeed { get; init; }

    public float TukTukAcceleration { get; init; }

    public float TukTukCollectionDelay { get; init; } = 0.1f;

    public float TukTukDestroyDelay { get; init; } = 0.5f;

    public float VerticalBoosterSpeed { get; init; }

    public float VerticalBoosterAcceleration { get; init; }

    public float VerticalBoosterAnticipationDelay { get; init; }

    public float VerticalBoosterBoardHideDelay { get; init; }

    public float VerticalBoosterBoardRevealDelay { get; init; }

    public float HorizontalBoosterSpeed { get; init; }

    public float HorizontalBoosterAcceleration { get; init; }

    /// <summary>The column in which the horizontal booster starts.</summary>
    public float HorizontalBoosterOffset { get; init; }

    public float TimeForComet { get; init; } = 0.34f;

    public float TimeBetweenComets { get; init; } = 0.17f;

    /// <summary>The distance in cells within which a flying object hits a tile.</summary>
    public float TileCollisionRadius { get; init; }

    /// <summary>The probability of a bomb during bonus time, from 0 to 1.</summary>
    public float ChanceToSpawnBombInBonusTime { get; init; } = 0.2f;

    // The points that a disco ball race awards for each tile of a combination and for the final bonus.
    public int DiscoRushSimpleTileMatch { get; init; } = 1;

    public int DiscoRushSpecialTileMatch { get; init; } = 1;

    public int DiscoRushEndGameSpawn { get; init; } = 5;

    public float DiscoBallStageDelayWhileUsingSuperDiscoBall { get; init; } = 1;

    public float RegularTilesStageDelayWhileUsingSuperDiscoBall { get; init; } = 0.5f;

    public float BoostersStageDelayWhileUsingSuperDiscoBall { get; init; } = 0.5f;

    public Tint DiscoBallRegularTilesOverlayColor { get; init; } = Tint.White;

    public Tint DiscoBallBoostersTilesOverlayColor { get; init; } = Tint.White;

    public Tint SuperDiscoBallRegularTilesOverlayColor { get; init; } = Tint.White;

    public Tint SuperDiscoBallBoostersTilesOverlayColor { get; init; } = Tint.White;

    public float DynamiteBlastSpeed { get; init; } = 9;

    /// <summary>How often slot machines may give the same reward in one level.</summary>
    public int SlotMachineMaxSameSpawnsPerLevel { get; init; } = 2;

    /// <summary>The targeting weights of each mechanic that picks its own target, by the mechanic's damage source.</summary>
    [JsonIgnore]
    public IDictionary<string, MechanicTargetingConfig>? MechanicTargetingConfigs { get; set; }

    [JsonIgnore]
    public SlotMachineConfiguration? SlotMachineConfiguration { get; private set; }

    [JsonIgnore]
    public GiantPinataConfiguration? GiantPinataConfiguration { get; private set; }

    public TileDestroySettings TileDestroyByBooster { get; init; } = new();

    // For how long the cells around an effect stay closed.
    public float BombBusyTime { get; init; }

    public float ToadDestroyBusyTime { get; init; }

    public float IceBarDestroyBusyTime { get; init; }

    public float MetalBarDestroyBusyTime { get; init; }

    public float ShelfDestroyBusyTime { get; init; }

    public float GoldenScarabDestroyBusyTime { get; init; }

    public float SlotMachineDestroyBusyTime { get; init; }

    public float DynamiteBoxDestroyBusyTime { get; init; }

    public float MonkeyDestroyBusyTime { get; init; } = 1.1f;

    public float IvyDestroyDelay { get; init; } = 0.2f;

    public float TntShakeMechanicsDelay { get; init; } = 0.45f;

    public float CollectEventTileDelay { get; init; } = 0.4f;

    /// <summary>Whether shakes move by whole units.</summary>
    public bool Snapping { get; init; }

    public bool FadeOut { get; init; } = true;

    /// <summary>The position and rotation shake of a blocker that survives a hit.</summary>
    [JsonIgnore]
    public (ShakeSettings Position, ShakeSettings Rotation) TileShakeSettings => (_blockerPositionShake, _blockerRotationShake);

    public string GetDiscoBallSkin() => IsSuperDiscoBallActive ? SuperDiscoBallSkin : DiscoBallSkin;

    /// <summary>Returns an effect's settings, or null if it has none of that type.</summary>
    public T? GetSettingsForEffect<T>(FxType fxType)
        where T : class
    {
        object? settings = fxType switch
        {
            FxType.BoltBoosterCombine => _boltBoosterComboAnimSettings,
            FxType.BoltRegularTileCombine => _boltRegularComboAnimSettings,
            FxType.PropellerFlight => _propellerEffectSettings,
            FxType.PropellerComboFlight => _propellerComboFlightEffectSettings,
            FxType.FireWorksFlight => _fireWorksEffectSettings,
            _ => null,
        };

        return settings as T;
    }

    public int GetAutoBoosterPriorityByType(AutoBoosterSettlePriorityType type)
    {
        foreach (AutoBoosterSettlePriority entry in _autoBoosterSettlePriorities)
        {
            if (entry.AutoBoosterSettlePriorityType == type)
                return entry.Priority;
        }

        return 0;
    }

    /// <summary>Returns the material of the score text for a colour, or null.</summary>
    public TextInk? GetScoreMaterial(TileKinds kind) =>
        kind > 0 && (int)kind <= _scoreFontMaterials.Length ? _scoreFontMaterials[(int)kind - 1] : null;

    public TextInk? GetRandomScoreMaterial() => _scoreFontMaterials.GetRandomItem();

    /// <summary>The floor under a cell: the event's own on a side map, else in the colours of the level.</summary>
    public Sprite? GetCellBackgroundSprite(Coords coordinates)
    {
        // Light and dark cells alternate.
        int index = (coordinates.X + coordinates.Y) & 1;

        if (_screensBuilder?.CurrentScreenType == ScreenType.SideMapLevelScreen)
        {
            // An event that ends while its level opens has no settings any more.
            GameEventBase? gameEvent = _gameEventManager?.GetCurrentSideMapEvent();
            if (_gameEventResourceManager?.GetSettings(gameEvent?.Uid) is { } settings)
            {
                if (settings.CellBgs is { } cellBgs && index < cellBgs.Length)
                    return cellBgs[index];

                EngineLog.Error("No checkmate normal sprites for event");
            }
        }

        if (_boardCellBackground.Length > 0)
        {
            Stage stage = _levelHolder?.level?.GetPaletteStage() ?? Stage.Good;
            return _boardCellBackground[(int)stage].CheckmateNormalSprites[index];
        }

        EngineLog.Error("No checkmate normal sprites found");
        return null;
    }

    public void InitializeByContext(IContext context)
    {
        _levelHolder = context.Resolve<LevelHolder>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        SetupConfigs(context.Resolve<IConfig>(), changedConfigs: null);

        Config.Config.OnConfigUpdated -= SetupConfigs;
        Config.Config.OnConfigUpdated += SetupConfigs;
    }

    public void ReleaseByContext(IContext context) => Config.Config.OnConfigUpdated -= SetupConfigs;

    /// <summary>Reads the tables, unless only others have changed.</summary>
    public void SetupConfigs(IConfig config, IReadOnlySet<Type>? changedConfigs)
    {
        if (changedConfigs is not null && !changedConfigs.Overlaps(RequiredConfigs))
            return;

        MechanicTargetingConfigs = config.Get<MechanicTargetingConfig>();
        SlotMachineConfiguration = new SlotMachineConfiguration(config.Get<SlotMachineOutcomeConfig>());
        GiantPinataConfiguration = new GiantPinataConfiguration(config.Get<GiantPinataOutcomeConfig>());
    }

    /// <summary>Returns the settings for destroying matched tiles.</summary>
    /// <param name="isManual">Whether the player made the match.</param>
    /// <param name="isFormingBooster">Whether it becomes a booster.</param>
    public TileDestroySettings GetMatchSetting(bool isManual, bool isFormingBooster)
    {
        if (isFormingBooster)
            return isManual ? _manualMatchWithBoosterFormation : _autoMatchWithBoosterFormation;

        return isManual ? _manualMatch : _autoMatch;
    }

    public ShakeSettings GetShakeParams(ShakeSettingsType type) => type switch
    {
        ShakeSettingsType.BoltBomb => _boltBombShake,
        ShakeSettingsType.BombBomb => _bombBombShake,
        ShakeSettingsType.Bomb => _bombShake,
        ShakeSettingsType.BoltBolt => _boltBoltShake,
        ShakeSettingsType.TukTuk => _tuktukShake,
        ShakeSettingsType.VerticalBooster => _verticalBoosterShake,
        ShakeSettingsType.HorizontalBooster => _horizontalBoosterShake,
        ShakeSettingsType.DynamiteBox => _dynamiteBoxShake,
        _ => _defaultShake,
    };
}
