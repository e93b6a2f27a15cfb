namespace Tilewind.Ui.Modals;

/// <summary>How a modal comes and goes.</summary>
public interface IModalsAnimation
{
    void Show();

    void Hide(Action? onComplete);
}
