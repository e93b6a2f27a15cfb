using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Waiting;

/// <summary>Looks for the objects of one effect, on one cell if wanted.</summary>
public abstract class BoardObjectPredicate(BoardObjectKind kind, int effectId, Coords? coords = null) : IBoardObjectPredicate
{
    public IBoardObject? BoardObject { get; set; }

    public virtual bool Evaluate() => BoardObject is { } found
        && found.Kind == kind
        && found.EffectId == effectId
        && (coords is null || found.Coords == coords);
}
