namespace Tilewind.Ui.Views;

/// <summary>A controller that takes parameters.</summary>
public interface IControllerParams<in TParams> : IController
{
    void Setup(TParams parameters);
}
