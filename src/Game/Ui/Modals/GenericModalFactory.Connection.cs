namespace Tilewind.Ui.Modals;

public abstract partial class GenericModalFactory
{
    /// <summary>Says that the game needs the internet, in words of its own unless others are given.</summary>
    public abstract void ShowNoConnectionModal(Action? callback = null, string? title = null, string? description = null);
}
