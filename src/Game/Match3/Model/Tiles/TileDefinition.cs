using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation.Targeting;

namespace Tilewind.Match3.Model.Tiles;

/// <summary>Describes one kind of tile.</summary>
/// <param name="make">Creates the class of the kind; null for a tile that does nothing beyond this description.</param>
public sealed class TileDefinition(TileAsset asset, TileSpeciality speciality, Func<TileSeed, Tile>? make = null)
{
    // The states that say how a tile behaves; the others are modifiers.
    private const TileState Behaviour = TileState.Sticker
        | TileState.Invincible
        | TileState.IgnoreColorBombTargeting
        | TileState.TriggerByDTap;

    public TileAsset Asset { get; } = asset;

    public TileSpeciality Speciality { get; } = speciality;

    /// <summary>The state that the tile always has.</summary>
    public TileState State { get; init; }

    /// <summary>The modifier that marks the kind in a tile's state; none for kinds without one.</summary>
    public TileState Mod => State & ~Behaviour;

    /// <summary>The damage sources that affect the tile, before its layers are considered.</summary>
    public DamageSource DamagedBy { get; init; } = DamageSource.AllBase;

    /// <summary>The damage sources that affect any tile with the kind's modifier.</summary>
    public DamageSource ModDamagedBy { get; init; } = DamageSources.PowerUpOrAdjacent;

    /// <summary>The boosters that a player may apply to the tile.</summary>
    public BoosterItem Boosters { get; init; } = BoosterItem.All;

    /// <summary>The goal that the tile, or what it holds, counts for.</summary>
    public GoalType Goal { get; init; }

    public TileTraits Traits { get; init; }

    /// <summary>Sub-turns for which the tile's own cell stays closed after a fatal hit.</summary>
    public int BusyTurns { get; init; }

    /// <summary>The same for all cells that a large tile covers.</summary>
    public int CoveredBusyTurns { get; init; }

    /// <summary>What one tile adds to the weight of a board. Automatic play makes boards lighter.</summary>
    public float Weight { get; init; } = 1;

    /// <summary>The name of the layer that draws the tile.</summary>
    public string Layer { get; init; } = speciality.ToString();

    /// <summary>The layer's place in the tile; lower ones lie further back.</summary>
    public int Order { get; init; }

    /// <summary>The name of the template that draws the tile.</summary>
    public string Prefab { get; init; } = speciality.ToString();

    /// <summary>The effects that are kept ready for each tile on the board.</summary>
    public FxType[] Effects { get; init; } = [];

    /// <summary>Further effects of the kind, of which a level keeps one ready.</summary>
    public FxType[] SharedEffects { get; init; } = [];

    /// <summary>What the tables of targets call the tile.</summary>
    public GeneralizedLayer Target { get; init; }

    /// <summary>What they call the layers of a tile that loses them one by one, the last one first.</summary>
    public GeneralizedLayer[] TargetSteps { get; init; } = [];

    /// <summary>The id in the texts HELP_id_NAME and HELP_id_TEXT; null if there is no explanation.</summary>
    public string? Help { get; init; }

    /// <summary>Whether the help shows the tile smaller, because it covers several cells.</summary>
    public bool IsLargeInHelp { get; init; }

    public Tile Create(TileSeed seed) => make is null ? new Tile(seed, Speciality) : make(seed);

    public bool Has(TileTraits traits) => (Traits & traits) != 0;
}
