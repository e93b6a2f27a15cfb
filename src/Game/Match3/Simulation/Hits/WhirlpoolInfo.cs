/*
 * Identifies a whirlpool by its id alone, so hits of different waves count as the same boost.
 */
namespace Tilewind.Match3.Simulation.Hits;

/// <summary>One whirlpool or one blast of dynamite.</summary>
public sealed class WhirlpoolInfo(int id, int waveIndex) : IBoostInfo, IEquatable<WhirlpoolInfo>
{
    public int WhirlpoolId { get; } = id;

    public int WaveIndex { get; } = waveIndex;

    public bool BoostEquals(IBoostInfo? other) => Equals(other as WhirlpoolInfo);

    /// <summary>
    /// WaveIndex is left out here and must stay out of the hash too.
    /// </summary>
    public bool Equals(WhirlpoolInfo? other) => other is not null && WhirlpoolId == other.WhirlpoolId;

    public override bool Equals(object? obj) => Equals(obj as WhirlpoolInfo);

    public override int GetHashCode() => WhirlpoolId * 397;
}
