/*
 * Holds the price list behind the evaluation of boards and goals. The table is written as rows of
 * one weight with many ids, and is flattened once, when the class is first used, into a lookup
 * from id to weight. GetWeightFor reads it for things on the board, and GetGoalWeight gives the
 * factor for open goals. Both end up in sums where less is better, so negative rows mark what is
 * worth having.
 */
using System.Collections.Frozen;
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Evaluation;

public static partial class OptimalMovePicker
{
    /// <summary>
    /// Large beside the tile weights: a tenth of one goal is worth 300, as much as 60 layers of ice
    /// or chain.
    /// </summary>
    private const float GoalWeight = 3000;

    /// <summary>
    /// An id that stands in two rows does not throw; the later row wins. The keys with the prefix
    /// TileSpeciality must match the enum names letter by letter, because they are looked up by
    /// text and the compiler does not notice a renamed member.
    /// </summary>
    private static readonly FrozenDictionary<string, float> s_weights = new (float Weight, string[] Ids)[]
    {
        (-25, ["bolt_bolt"]),
        (-10, ["bomb_lb"]),
        (-5, ["bolt_booster"]),
        (-3, ["booster_booster"]),
        (-2, ["TileSpeciality.Bee"]),
        (0, ["TileSpeciality.BlinkingTile", "TileSpeciality.ColorBomb"]),
        (0.2f,
        [
            "TileSpeciality.Bomb", "TileSpeciality.ColumnBreaker", "TileSpeciality.Propeller",
            "TileSpeciality.RowBreaker",
        ]),
        (0.5f, ["TileSpeciality.Banana", "TileSpeciality.Bird", "TileSpeciality.Chicken", "TileSpeciality.None"]),
        (1,
        [
            "TileSpeciality.BigMonkey", "TileSpeciality.ColorCrate", "TileSpeciality.DropItem", "TileSpeciality.Egg",
            "TileSpeciality.FlowerPot", "TileSpeciality.Frame", "TileSpeciality.Hen", "TileSpeciality.Hive",
            "TileSpeciality.Litter", "TileSpeciality.MagicHat", "TileSpeciality.Mole", "TileSpeciality.MoneyBag",
            "TileSpeciality.Monkey", "TileSpeciality.Penguin", "TileSpeciality.Pinata", "TileSpeciality.Sheep",
            "TileSpeciality.Shelf", "TileSpeciality.Skunk", "TileSpeciality.Squid", "TileSpeciality.Sticker",
            "TileSpeciality.Watermelon", "adjacent_hp", "bigmonkey_cell_size", "bowling_cell_size", "bush_cell_size",
            "furry_pal", "giant_pinata_cell_size", "grass", "icebar_cell_size", "ivy", "metalbar_cell_size",
            "not_out_of_bees", "not_out_of_rabbits", "safe_cell_size", "shelf_empty", "slotmachine_cell_size",
            "squid_cell_size",
        ]),
        (2, ["TileSpeciality.FireWorks", "egg", "empty_cell", "flowerpot", "monkey", "squid_hp"]),
        (3, ["TileSpeciality.GiantPinata", "TileSpeciality.Sand", "sand_mod"]),
        (4, ["TileSpeciality.Safe", "TileSpeciality.Soda", "TileSpeciality.Toad", "hen", "safe_hp", "vase"]),
        (5,
        [
            "TileSpeciality.Bush", "TileSpeciality.IceBar", "TileSpeciality.MetalBar", "TileSpeciality.SlotMachine",
            "bush_hp", "chain", "excess_booster", "ice",
        ]),
        (6, ["bolt_blocked_in_corner", "bolt_with_armor"]),
        (7, ["TileSpeciality.Bowling", "TileSpeciality.JellyFish", "bowling_hp"]),
        (8, ["TileSpeciality.DynamiteBox"]),
        (1000, ["drop_item_on_dead_column"]),
        (1800, ["blocked_spawner"]),
    }
    .SelectMany(static row => row.Ids.Select(id => KeyValuePair.Create(id, row.Weight)))
    .ToFrozenDictionary();

    /// <summary>What one thing on the board adds to its weight; the lighter the board, the better.</summary>
    public static float GetWeightFor(string id)
    {
        // The lookup is exact and case-sensitive.
        if (s_weights.TryGetValue(id, out float weight))
            return weight;

        // An unknown id does not stop the evaluation; it is logged and weighs nothing.
        QzvDebug.LogError(LogCat.Match3, $"Unmatched id: {id}");
        return 0;
    }

    /// <summary>
    /// All goal types weigh the same, so only their progress tells them apart.
    /// </summary>
    public static float GetGoalWeight(GoalType goal) => GoalWeight;
}
