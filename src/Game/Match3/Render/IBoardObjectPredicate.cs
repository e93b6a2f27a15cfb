namespace Tilewind.Match3.Render;

/// <summary>A condition that is tested on each board object.</summary>
public interface IBoardObjectPredicate
{
    IBoardObject? BoardObject { get; set; }

    bool Evaluate();
}
