namespace Tilewind.Match3.Model.Goals;

public static partial class GoalTypeExtensions
{
    /// <summary>The place of a goal on the goal panel; goals without one have 0.</summary>
    public static float GetPriority(this GoalType goal) => goal switch
    {
        GoalType.Score => 1,
        GoalType.Green or GoalType.Yellow or GoalType.Blue or GoalType.Red
            or GoalType.Purple or GoalType.Orange or GoalType.White => 2,
        GoalType.Litters => 3,
        GoalType.Stickers or GoalType.ColorCrate => 4,
        GoalType.IceCubes or GoalType.Chains => 5,
        GoalType.Backgrounds or GoalType.Ivy or GoalType.Petal or GoalType.Tnt or GoalType.DestructibleWall => 6,
        GoalType.DropItems => 7,
        GoalType.Animal => 8,
        GoalType.Pinata => 9,
        GoalType.Sand => 10,
        GoalType.Watermelon => 12,
        GoalType.Vase => 13,
        GoalType.MoneyBag => 14,
        GoalType.Penguin => 15,
        GoalType.Egg => 16,
        GoalType.Bird => 17,
        GoalType.Banana => 18,
        GoalType.Sheep => 19,
        GoalType.Skunk => 20,
        GoalType.Chicken => 21,
        GoalType.Bee => 22,
        GoalType.Mole => 23,
        GoalType.Squid => 24,
        GoalType.BowlingPin => 25,
        GoalType.Bush => 26,
        GoalType.SodaBottle => 27,
        GoalType.MagicHat => 28,
        GoalType.Safe => 29,
        GoalType.FlowerPot => 30,
        GoalType.IceBar => 31,
        GoalType.DynamiteStick => 32,
        GoalType.GiantPinata => 33,
        GoalType.MetalBar => 34,
        GoalType.Shelf => 35,
        GoalType.JellyFish => 36,
        GoalType.GoldenScarab => 37,
        GoalType.Gondola => 38,
        GoalType.TukTuk => 39,
        GoalType.FireWorks => 40,
        GoalType.SlotMachine => 41,
        _ => 0,
    };
}
