namespace Tilewind.Match3.Render.Board;

public interface IBoardRevealObserver
{
    /// <summary>The board of a level begins to come into view.</summary>
    void OnBoardRevealStart();
}
