namespace Tilewind.Ui.Modals;

/// <summary>Removes itself; among views, those of rarely seen modals.</summary>
public interface IDestroyable
{
    void Destroy();
}
