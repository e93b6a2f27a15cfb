using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.DevTools.Boards.States;

/// <summary>What a player may see of a state. Two states differ on the board exactly if their shown states do.</summary>
internal static class ShownStates
{
    // Nothing draws these: they say how a cell behaves, or what else lies over it.
    private static readonly HashSet<string> s_invisible =
    [
        .. new[]
        {
            CellState.Spawner, CellState.NotAcceptingTiles, CellState.NotShuffable, CellState.InvisibleWall,
            CellState.InvinvibleWhileBusy, CellState.IceBar, CellState.MetalBar,
        }.Select(CellPieces.NameOf),
    ];

    // A value that the player sees as another one, or not at all if that is 0.
    private static readonly Disguise[] s_disguises =
    [
        // Prizes are a surprise.
        new("", nameof(TileParamEnum.TileToSpawnFromReaction), 0),
        new("", nameof(TileParamEnum.TileCreateCountForReaction), 0),
        new(nameof(TileAsset.SlotMachine), nameof(TileParamEnum.SlotMachineOutcome), 0),

        // A closed stone does not tell what it holds, and an empty one takes one more hit whether or not it held a scarab.
        new(nameof(TileAsset.GoldenScarab), nameof(TileParamEnum.GoldenScarabCount), 0)
        {
            When = static state => state.ValueOf(nameof(TileParamEnum.AdjacentHp)) > 1,
        },
        new(nameof(TileAsset.GoldenScarab), nameof(TileParamEnum.AdjacentHp), 1)
        {
            When = static state => state.ValueOf(nameof(TileParamEnum.AdjacentHp)) < 1,
        },

        // The box has room for three bananas.
        new(nameof(TileAsset.BigMonkey), nameof(TileParamEnum.RestoresCount), 3)
        {
            When = static state => state.ValueOf(nameof(TileParamEnum.RestoresCount)) > 3,
        },

        // A safe shows that it mends itself when it does.
        new(nameof(TileAsset.Safe), nameof(TileParamEnum.PerTurnAutoHealHpValue), 0),
    ];

    /// <summary>
    /// Whether a hit leaves something that a new piece does not show: lit sticks burn on until the box bursts, and the reels
    /// of a slot machine are filled with the first hit.
    /// </summary>
    public static bool KeepsTraces(PieceState state) =>
        state.Subject is nameof(TileAsset.DynamiteBox) or nameof(TileAsset.SlotMachine);

    /// <summary>Describes what the player sees; empty for what nothing draws.</summary>
    public static string Describe(PieceState state)
    {
        if (s_invisible.Contains(state.Subject))
            return "";

        SortedDictionary<string, int> shown = new(state.Values.ToDictionary());
        foreach (Disguise disguise in s_disguises)
        {
            if ((disguise.Subject.Length == 0 || disguise.Subject == state.Subject) && disguise.When(state))
                shown[disguise.Value] = disguise.ShownAs;
        }

        // A number that is missing is 0.
        IEnumerable<string> values = shown
            .Where(static entry => entry.Value != 0)
            .Select(static entry => $"{entry.Key}={entry.Value}");
        return string.Join(' ', values.Prepend(state.Subject));
    }

    /// <param name="Subject">What the value belongs to; empty for anything.</param>
    /// <param name="Value">The name of the value.</param>
    /// <param name="ShownAs">What the player sees instead.</param>
    private sealed record Disguise(string Subject, string Value, int ShownAs)
    {
        public Func<PieceState, bool> When { get; init; } = static _ => true;
    }
}
