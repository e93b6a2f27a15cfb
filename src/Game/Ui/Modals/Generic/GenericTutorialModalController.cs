namespace Tilewind.Ui.Modals.Generic;

/// <summary>The page of explanation that features fill with a <see cref="GenericTutorialModel"/>.</summary>
public sealed class GenericTutorialModalController
    : BaseGenericModalController<IGenericTutorialViewPresenter, GenericTutorialModel, GenericTutorialModalConfig>
{
    public GenericTutorialModalController SetupAndShow(GenericTutorialModel model, ShowMode showMode)
    {
        SetupAndShowModel(model, showMode);
        return this;
    }
}
