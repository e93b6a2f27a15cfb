using Tilewind.Match3.Model;

namespace Tilewind.Levels.Boosters;

/// <summary>Pairs a pressed booster button with its handler. Two wrappers are equal if they have the same button.</summary>
public sealed class BoostWrapper(IBoostHolder holder, BoostHandlerBase handler) : IEquatable<BoostWrapper>
{
    private readonly IBoostHolder _holder = holder;

    public BoostHandlerBase Handler { get; } = handler;

    public BoosterItem BoosterItem => _holder.BoosterItem;

    public void Finish() => _holder.Finish();

    public bool Equals(BoostWrapper? other) => other is not null && other._holder.Equals(_holder);

    public override bool Equals(object? obj) => Equals(obj as BoostWrapper);

    public override int GetHashCode() => _holder.GetHashCode();
}
