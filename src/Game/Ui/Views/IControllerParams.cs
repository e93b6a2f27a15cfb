namespace Tilewind.Ui.Views;

/// <summary>A controller that can be told what to show.</summary>
public interface IControllerParams<in TParams> : IController
{
    void Setup(TParams parameters);
}
