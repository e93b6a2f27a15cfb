namespace Tilewind.Ui.Views;

/// <summary>Something that is shown and hidden with an animation.</summary>
public interface IAnimatedShowable
{
    VisibilityState GetVisibility();

    void Hide(bool immediately);

    void Show(bool immediately);
}
