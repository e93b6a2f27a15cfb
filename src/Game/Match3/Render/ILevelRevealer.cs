namespace Tilewind.Match3.Render;

public interface ILevelRevealer
{
    void HideBottomPanel();

    void RevealBottomPanel();
}
