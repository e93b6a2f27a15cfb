namespace Tilewind.Ui.Views;

/// <summary>A controller that is given its view.</summary>
public interface IController<in TViewPresenter> : IController
{
    void SetView(TViewPresenter? view);
}
