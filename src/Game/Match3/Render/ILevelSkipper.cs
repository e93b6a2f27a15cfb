namespace Tilewind.Match3.Render;

public interface ILevelSkipper
{
    void ShowSkipText();

    void TriggerTap();
}
