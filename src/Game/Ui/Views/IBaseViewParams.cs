namespace Tilewind.Ui.Views;

/// <summary>Marks the parameters of a screen.</summary>
public interface IBaseViewParams;
