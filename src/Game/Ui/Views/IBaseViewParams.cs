namespace Tilewind.Ui.Views;

/// <summary>What a screen is told when it is shown.</summary>
public interface IBaseViewParams;
