namespace Tilewind.Match3.Render;

/// <summary>The praise over the board.</summary>
public interface IAwardRenderer
{
    void RenderAward(string textId, string soundId, bool isVictory);

    void RenderAwardForCombo(int matchesCount);
}
