/*
 * Holds a fixed table with one definition per goal and looks definitions up by goal. The table is
 * built once, when the class is initialised, and a dictionary over the same objects is derived
 * from it, so All and Find hand out identical instances. Callers that need every goal go through
 * All, and those that have a goal in hand use Find. A new goal needs only a row in the table; the
 * dictionary picks it up by itself.
 */
namespace Tilewind.Match3.Model.Goals;

/// <summary>Defines every goal, in the order of the values.</summary>
public static class GoalCatalog
{
    /// <summary>
    /// Each goal may appear only once, since a second row with the same goal makes ToDictionary
    /// throw and the class unusable. Priorities may repeat: the seven piece colours share 2, and
    /// Backgrounds, Ivy, Petal, Tnt and DestructibleWall share 6, so sorting by priority alone
    /// leaves ties. A row without Traits answers false to every Has call. Feeder links a goal to
    /// the one whose pieces produce it: Bush feeds Backgrounds and FlowerPot feeds Petal, and both
    /// feeders have rows of their own.
    /// </summary>
    private static readonly GoalDefinition[] s_all =
    [
        new(GoalType.Score, 1, null),
        new(GoalType.Backgrounds, 6, "goal_grass") { Traits = GoalTraits.Replenishable, Feeder = GoalType.Bush },
        new(GoalType.DropItems, 7, "drop_item") { Traits = GoalTraits.Spawnable },
        new(GoalType.Stickers, 4, null),
        new(GoalType.Litters, 3, null) { Traits = GoalTraits.Spawnable },
        new(GoalType.IceCubes, 5, "ice_3"),
        new(GoalType.Pinata, 9, "pinata_head") { Traits = GoalTraits.Spawnable },
        new(GoalType.Animal, 8, null),
        new(GoalType.Sand, 10, "sand") { Traits = GoalTraits.Replenishable },
        new(GoalType.Ivy, 6, "ivy_leaf"),
        new(GoalType.Green, 2, "piece_green") { Traits = GoalTraits.Spawnable },
        new(GoalType.Yellow, 2, "piece_yellow") { Traits = GoalTraits.Spawnable },
        new(GoalType.Blue, 2, "piece_blue") { Traits = GoalTraits.Spawnable },
        new(GoalType.Red, 2, "piece_red") { Traits = GoalTraits.Spawnable },
        new(GoalType.Purple, 2, "piece_purple") { Traits = GoalTraits.Spawnable },
        new(GoalType.Orange, 2, "piece_orange") { Traits = GoalTraits.Spawnable },
        new(GoalType.White, 2, "piece_white") { Traits = GoalTraits.Spawnable },
        new(GoalType.ColorCrate, 4, "color_crate_3"),
        new(GoalType.Watermelon, 12, "watermelon_3") { Traits = GoalTraits.Spawnable },
        new(GoalType.Vase, 13, "vase_3") { Traits = GoalTraits.Spawnable },
        new(GoalType.MoneyBag, 14, "money_bag") { Traits = GoalTraits.Spawnable },
        new(GoalType.Penguin, 15, "figure_penguin") { Traits = GoalTraits.Spawnable },
        new(GoalType.Egg, 16, "egg_3"),
        new(GoalType.Bird, 17, "figure_bird"),
        new(GoalType.Banana, 18, "banana"),
        new(GoalType.Sheep, 19, "figure_sheep"),
        new(GoalType.Skunk, 20, "figure_skunk"),
        new(GoalType.GameEventScore, 0, "event_badge"),
        new(GoalType.Chicken, 21, "figure_chicken") { Traits = GoalTraits.HasSkins },
        new(GoalType.Bee, 22, "figure_bee") { Traits = GoalTraits.HasSkins },
        new(GoalType.Mole, 23, "figure_mole") { Traits = GoalTraits.HasSkins },
        new(GoalType.Squid, 24, "figure_squid") { Traits = GoalTraits.HasSkins },
        new(GoalType.Toad, 0, "figure_toad"),
        new(GoalType.StealingHatScore, 0, "small_hat"),
        new(GoalType.BowlingPin, 25, "bowling_pin") { Traits = GoalTraits.HasSkins },
        new(GoalType.Bush, 26, "figure_bush"),
        new(GoalType.SodaBottle, 27, "figure_soda") { Traits = GoalTraits.HasSkins },
        new(GoalType.MagicHat, 28, "figure_magic_hat"),
        new(GoalType.Safe, 29, "figure_safe"),
        new(GoalType.FlowerPot, 30, "figure_flower_pot"),
        new(GoalType.Petal, 6, "petals") { Traits = GoalTraits.Replenishable, Feeder = GoalType.FlowerPot },
        new(GoalType.Chains, 5, "chain_3"),
        new(GoalType.Tnt, 6, "goal_tnt"),
        new(GoalType.IceBar, 31, "goal_ice_bar"),
        new(GoalType.DynamiteStick, 32, "figure_dynamite") { Traits = GoalTraits.HasSkins },
        new(GoalType.GiantPinata, 33, "figure_giant_pinata"),
        new(GoalType.MetalBar, 34, "goal_metal_bar"),
        new(GoalType.Shelf, 35, "shelf_jar") { Traits = GoalTraits.HasSkins },
        new(GoalType.JellyFish, 36, "figure_jelly") { Traits = GoalTraits.HasSkins },
        new(GoalType.DestructibleWall, 6, "wall_3"),
        new(GoalType.GoldenScarab, 37, "figure_scarab"),
        new(GoalType.Gondola, 38, "figure_gondola"),
        new(GoalType.TukTuk, 39, "figure_tuktuk"),
        new(GoalType.FireWorks, 40, "goal_fireworks"),
        new(GoalType.SlotMachine, 41, "slot_case"),
    ];

    /// <summary>
    /// Must stay below the table: static fields are initialised in the order of the text, and above
    /// it s_all would still be null here.
    /// </summary>
    private static readonly Dictionary<GoalType, GoalDefinition> s_byGoal =
        s_all.ToDictionary(static definition => definition.Goal);

    /// <summary>
    /// Exposes the table itself, not a copy, through a read-only interface. The position in the
    /// list is the order of the rows, not the priority.
    /// </summary>
    public static IReadOnlyList<GoalDefinition> All => s_all;

    /// <summary>Returns null for a value that is not a single goal.</summary>
    public static GoalDefinition? Find(GoalType goal) => s_byGoal.GetValueOrDefault(goal);
}
