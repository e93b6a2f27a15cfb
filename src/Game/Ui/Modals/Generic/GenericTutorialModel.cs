namespace Tilewind.Ui.Modals.Generic;

/// <summary>The behaviour of one feature's tutorial page. Open it with <see cref="GenericModals.ShowTutorial"/>.</summary>
public abstract class GenericTutorialModel : BaseGenericModalModel<GenericTutorialModalConfig>
{
    public override string Name => GetType().Name;

    public override bool KeepLoadedInMemory => true;
}
