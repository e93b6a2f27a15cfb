namespace Tilewind.Match3.Render;

/// <summary>A question about one board object after the other.</summary>
public interface IBoardObjectPredicate
{
    IBoardObject? BoardObject { get; set; }

    bool Evaluate();
}
