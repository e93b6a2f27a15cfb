namespace Tilewind.Ui.Widgets.Texts;

/// <summary>Makes room for a text that changes its height.</summary>
public interface IExpandableTextParent
{
    void ChangeSize(float delta);
}
