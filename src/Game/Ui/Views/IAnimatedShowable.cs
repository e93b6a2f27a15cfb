namespace Tilewind.Ui.Views;

/// <summary>Something that takes its time to come and go.</summary>
public interface IAnimatedShowable
{
    VisibilityState GetVisibility();

    void Hide(bool immediately);

    void Show(bool immediately);
}
