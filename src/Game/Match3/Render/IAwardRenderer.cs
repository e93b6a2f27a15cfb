namespace Tilewind.Match3.Render;

/// <summary>Shows praise over the board for large matches.</summary>
public interface IAwardRenderer
{
    void RenderAward(string textId, string soundId, bool isVictory);

    void RenderAwardForCombo(int matchesCount);
}
