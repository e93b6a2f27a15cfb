namespace Tilewind.Ui.Modals;

/// <summary>The show and hide animations of a modal.</summary>
public interface IModalsAnimation
{
    void Show();

    void Hide(Action? onComplete);
}
