/*
 * Lets code hide a controller's view without knowing its view type.
 */
namespace Tilewind.Ui.Views;

public interface IViewsBuilder
{
    void Hide<TController>(TController ctrl)
        where TController : IController;
}
