namespace Tilewind.Levels.OutOfMoves;

/// <summary>Reads the boosters that an offer gives on top.</summary>
internal static class OfferRewards
{
    private static readonly char[] s_separators = [',', ';', '+'];

    public static string[] Split(string? extraReward) => (extraReward ?? "").Split(
        s_separators, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
}
