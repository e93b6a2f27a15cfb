namespace Tilewind.Ui.Modals.Generic;

public interface IBaseGenericModalViewPresenter<in TModel, TConfig>
    where TModel : BaseGenericModalModel<TConfig>
    where TConfig : class
{
    /// <summary>Shows the loading indicator in place of the content.</summary>
    void SetLoadingMode();

    /// <summary>Builds and shows the content of a model whose configuration is loaded.</summary>
    void SetContentMode(TModel model);
}
