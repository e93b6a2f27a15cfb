namespace Tilewind.Match3.Render.Effects.Art;

/// <summary>The material of an obstacle, which determines how it breaks.</summary>
/// <param name="Bits">Pictures of what flies off, with a blank between them.</param>
/// <param name="Color">Tints them.</param>
/// <param name="Dust">The colour of the dust.</param>
/// <param name="Count">How many bits a whole cell gives.</param>
/// <param name="Shine">Whether it glitters.</param>
internal sealed record Material(string Bits, string Color, string Dust, int Count = 7, bool Shine = false)
{
    public static readonly Material Wood = new("splinter", "ffffff", "ffe2b4") { Fracture = Fractures.Splinter };
    public static readonly Material Ice = new("ice_shard", "ffffff", "e4f8ff") { Fracture = Fractures.Frost };
    public static readonly Material Glass = new("sliver", "ffffff", "e4f8ff") { Fracture = Fractures.Shatter };
    public static readonly Material Metal = new("nut", "ffffff", "dfe6ff") { Fracture = Fractures.Spark };
    public static readonly Material Gold = new("coin", "ffffff", "fff2b0", Shine: true);
    public static readonly Material Clay = new("shard", "e0703c", "ffd4b8");
    public static readonly Material Stone = new("shard", "8f9cc4", "cfd6ee");
    public static readonly Material Sand = new("shard", "f0c068", "ffe2a0", Count: 9);
    public static readonly Material Leaves = new("leaf", "ffffff", "d8f8b0", Count: 8) { Fracture = Fractures.Flutter };
    public static readonly Material Petals = new("petal", "ffffff", "ffd8ee", Count: 8) { Fracture = Fractures.Flutter };
    public static readonly Material Paper = new("confetti", "ff5ac0", "ffffff", Count: 10);
    public static readonly Material Shell = new("shard", "fff4dc", "ffffff", Count: 6);
    public static readonly Material Juice = new("drop", "ff4a62", "ffd0d8", Count: 8);
    public static readonly Material Water = new("drop", "6ad8ff", "e0f8ff", Count: 8);
    public static readonly Material Feathers = new("feather", "ffffff", "ffffff", Count: 7);
    public static readonly Material Plain = new("shard", "ffffff", "ffffff", Count: 8);

    /// <summary>One of <see cref="Fractures"/>.</summary>
    public Action<FxSketch, Material, float> Fracture { private get; init; } = Fractures.Crumble;

    /// <summary>Adds what flies off to a sketch. The force is 1 when a whole cell breaks.</summary>
    public void Break(FxSketch fx, float force) => Fracture(fx, this, force);
}
