/*
 * Holds the ready-made flight settings and the tables that assign them to goals and appearing
 * tiles. Make builds the flights in two stretches, while Icon is written out because it follows
 * waypoints. GoalsAnimationsSettings passes Icon, Goals and Tiles to the list that is searched at
 * run time. Static initialisers run from top to bottom, so the curves must stay above the flights,
 * and the flights above the tables, or null would be stored.
 */
using System.Numerics;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Goals;

/// <summary>Defines the flights of icons and creatures, which dip and then accelerate. Lengths are in screen units.</summary>
internal static class GoalFlights
{
    private static readonly Curve s_dip = new(new CurveKey(0, 0, 2.2f), new CurveKey(1, 1, 0));

    private static readonly Curve s_dash = new(new CurveKey(0, 0, 0), new CurveKey(1, 1, 2.1f));

    /// <summary>
    /// The values are the scale itself, as the flights use Absolute: from 1 up to 1.25, then down
    /// to 0.62 on arrival.
    /// </summary>
    private static readonly Curve s_swellAndShrink =
        new(new CurveKey(0, 1, 1.4f), new CurveKey(0.35f, 1.25f, 0), new CurveKey(1, 0.62f, -0.8f));

    /// <summary>
    /// Ends at 1, so that an appearing tile arrives at full size.
    /// </summary>
    private static readonly Curve s_land =
        new(new CurveKey(0, 0.7f, 2), new CurveKey(0.45f, 1.35f, 0), new CurveKey(1, 1, -0.6f));

    /// <summary>
    /// Covers the whole flight of Icon, whose second part lasts 0 seconds.
    /// </summary>
    private static readonly Curve s_gather =
        new(new CurveKey(0, 0, 0.7f), new CurveKey(0.3f, 0.14f, 0.7f), new CurveKey(1, 1, 1.5f));

    /// <summary>The pieces of a match go one after the other.</summary>
    public static GoalIconFlySettingsAsset Icon { get; } = new()
    {
        GoalFlyMode = GoalFlyMode.WaypointAnimator,
        RelativeWaypoints = [new(0.3f, -0.35f, 0), new(0.95f, 0.1f, 0)],
        AdditionalPerTileDelay = 0.07f,
        StartAnimCurve = s_gather,
        DurationFirstPart = 0.8f,
        DurationSecondPart = 0,
        StartDelay = 0,
        SoundDelay = 0,
        StartSoundUid = "TileKindFly",
        UseTrail = true,
        ScaleType = ScaleCurveType.Absolute,
        ScaleCurve = s_swellAndShrink,
    };

    /// <summary>The flight of an icon to a tile that counts what it collects.</summary>
    public static GoalIconFlySettingsAsset Counted { get; } =
        Make(first: 0.2f, second: 0.42f, new Vector2(26, -46), s_swellAndShrink);

    /// <summary>The flight of creatures, which is slower so that the player can follow it.</summary>
    public static GoalIconFlySettingsAsset Creature { get; } =
        Make(first: 0.45f, second: 0.6f, new Vector2(-60, 90), s_swellAndShrink);

    public static GoalIconFlySettingsAsset Tile { get; } = Make(first: 0.25f, second: 0.4f, new Vector2(0, 130), s_land);

    /// <summary>
    /// The entries share the Creature and Icon objects, so changing a property of one changes it
    /// for all goals that use it.
    /// </summary>
    public static GoalsAnimationData[] Goals { get; } =
    [
        new(GoalType.Animal, FxType.AnimalRelease, Creature),
        new(GoalType.Bird, FxType.BirdAppear, Creature),
        new(GoalType.Chicken, FxType.ChickenAppear, Creature),
        new(GoalType.Bee, FxType.BeeAppear, Creature),
        new(GoalType.Squid, FxType.SquidGoal, Creature),
        new(GoalType.Toad, FxType.ToadGoal, Creature),
        new(GoalType.Banana, FxType.BananaAppear, Icon),
        new(GoalType.MoneyBag, FxType.MoneyBagGoal, Icon),
        new(GoalType.MagicHat, FxType.MagicHatGoal, Creature),
    ];

    /// <summary>
    /// A tile without an entry here logs an error and flies with the default goal settings.
    /// </summary>
    public static AppearAnimSettingsData[] Tiles { get; } =
    [
        new(TileAsset.Bird, FxType.BirdAppear, Tile),
        new(TileAsset.Banana, FxType.BananaAppear, Tile),
        new(TileAsset.Chicken, FxType.ChickenAppear, Tile),
        new(TileAsset.Bee, FxType.BeeAppear, Tile),
        new(TileAsset.RowBreaker, FxType.SlotMachineLineBreakerAppear, Tile),
        new(TileAsset.ColumnBreaker, FxType.SlotMachineColumnBreakerAppear, Tile),
        new(TileAsset.Bomb, FxType.SlotMachineBombAppear, Tile),
        new(TileAsset.ColorBomb, FxType.SlotMachineColorBombAppear, Tile),
        new(TileAsset.Propeller, FxType.SlotMachinePropellerAppear, Tile),
        new(TileAsset.TukTuk, FxType.DoFlyResource, Counted),
        new(TileAsset.Tnt, FxType.DoFlyResource, Counted),
    ];

    /// <summary>
    /// Relative must be set, because the default, CenterOfScreen, ignores the offset when there is
    /// a grid controller. With Counted, a start at (100, 200) and a world scale of 1, the middle
    /// point is (126, 154) and the flight takes 0.62 seconds. The two delays are zeroed because
    /// they default to 0.1 and 0.5 seconds.
    /// </summary>
    private static GoalIconFlySettingsAsset Make(
        float first, float second, Vector2 offset, Curve scale) => new()
    {
        StartAnimCurve = s_dip,
        EndAnimCurve = s_dash,
        DurationFirstPart = first,
        DurationSecondPart = second,
        CenterPointType = AnimCenterPointType.Relative,
        RelateiveOffset = offset,
        StartDelay = 0,
        SoundDelay = 0,
        StartSoundUid = "TileKindFly",
        UseTrail = true,
        ScaleType = ScaleCurveType.Absolute,
        ScaleCurve = scale,
    };
}
