using Tilewind.Match3.Model;

namespace Tilewind.Levels.Boosters;

/// <summary>A pressed booster button and what aims its booster; the same as any other of that button.</summary>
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
