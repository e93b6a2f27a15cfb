namespace Tilewind.Ui.Modals;

/// <summary>
/// An object that can destroy itself. Views that implement it belong to rarely seen modals and may be unloaded.
/// </summary>
public interface IDestroyable
{
    void Destroy();
}
