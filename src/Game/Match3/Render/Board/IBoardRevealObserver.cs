namespace Tilewind.Match3.Render.Board;

public interface IBoardRevealObserver
{
    /// <summary>Called when the board of a level begins its reveal.</summary>
    void OnBoardRevealStart();
}
