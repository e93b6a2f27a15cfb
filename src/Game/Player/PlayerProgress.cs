namespace Tilewind.Player;

/// <summary>How far a player has come.</summary>
public readonly record struct PlayerProgress(int MaxLevel)
{
    public static readonly PlayerProgress Default = new(0);

    public override string ToString() => $"MaxLevel: {MaxLevel}";
}
