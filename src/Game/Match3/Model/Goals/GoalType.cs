namespace Tilewind.Match3.Model.Goals;

/// <summary>The goals of a level, one bit each; configuration rows hold the names, snapshots the values.</summary>
[Flags]
public enum GoalType : long
{
    None = 0,
    Score = 1L << 0,
    Backgrounds = 1L << 1,
    DropItems = 1L << 2,
    Stickers = 1L << 3,
    Litters = 1L << 4,
    IceCubes = 1L << 5,
    Pinata = 1L << 6,
    Animal = 1L << 7,
    Sand = 1L << 8,
    Ivy = 1L << 9,
    Green = 1L << 10,
    Yellow = 1L << 11,
    Blue = 1L << 12,
    Red = 1L << 13,
    Purple = 1L << 14,
    Orange = 1L << 15,
    White = 1L << 16,
    ColorCrate = 1L << 17,
    Watermelon = 1L << 18,
    Vase = 1L << 19,
    MoneyBag = 1L << 20,
    Penguin = 1L << 21,
    Egg = 1L << 22,
    Bird = 1L << 23,
    Banana = 1L << 24,
    Sheep = 1L << 25,
    Skunk = 1L << 26,
    GameEventScore = 1L << 27,
    Chicken = 1L << 28,
    Bee = 1L << 29,
    Mole = 1L << 30,
    Squid = 1L << 31,
    Toad = 1L << 32,
    StealingHatScore = 1L << 33,
    BowlingPin = 1L << 34,
    Bush = 1L << 35,
    SodaBottle = 1L << 36,
    MagicHat = 1L << 37,
    Safe = 1L << 38,
    FlowerPot = 1L << 39,
    Petal = 1L << 40,
    Chains = 1L << 41,
    Tnt = 1L << 42,
    IceBar = 1L << 43,
    DynamiteStick = 1L << 44,
    GiantPinata = 1L << 45,
    MetalBar = 1L << 46,
    Shelf = 1L << 47,
    JellyFish = 1L << 48,
    DestructibleWall = 1L << 49,
    GoldenScarab = 1L << 50,
    Gondola = 1L << 51,
    TukTuk = 1L << 52,
    FireWorks = 1L << 53,
    SlotMachine = 1L << 54,

    /// <summary>The goals that count tiles of one colour.</summary>
    TileKindTypes =
        Green | Yellow | Blue | Red | Purple | Orange | White,

    /// <summary>Every bit but the score and the colours, also those without a name.</summary>
    GridBasedTypes = ~(Score | TileKindTypes),

    /// <summary>Goals whose count stands on the board from the start.</summary>
    StrictGridGoal =
        Backgrounds | DropItems | Stickers | Litters | IceCubes | Pinata | ColorCrate | Watermelon | Mole | Squid
        | BowlingPin | Bush | SodaBottle | Safe | Chains | IceBar | DynamiteStick | GiantPinata | MetalBar | Shelf
        | JellyFish | GoldenScarab | FireWorks | SlotMachine,

    /// <summary>Goals that the assist counts by what is left on the board.</summary>
    AssistRedefinedTypes =
        Backgrounds | Stickers | Litters | IceCubes | Pinata | Animal | ColorCrate | Watermelon | Vase | MoneyBag | Egg
        | Bird | Banana | Sheep | Chicken | Squid | BowlingPin | Bush | SodaBottle | Safe | FlowerPot | Petal | Chains
        | IceBar | DynamiteStick | GiantPinata | MetalBar | Shelf | JellyFish | GoldenScarab | FireWorks | SlotMachine,

    /// <summary>Goals that a match beside them reaches.</summary>
    AdjacentGoalTypes =
        Stickers | Litters | IceCubes | Animal | Sand | Ivy | Watermelon | Vase | MoneyBag | Penguin | Egg | Bird | Banana
        | Sheep | Skunk | Chicken | Bee | Mole | Squid | Toad | BowlingPin | Bush | SodaBottle | MagicHat | FlowerPot
        | Shelf | JellyFish | GoldenScarab | Gondola | FireWorks | SlotMachine,

    /// <summary>Goals that lie on the cell itself.</summary>
    OnCellGoalType = Backgrounds | Petal,
}
