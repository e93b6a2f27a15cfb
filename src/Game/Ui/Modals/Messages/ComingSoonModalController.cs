namespace Tilewind.Ui.Modals.Messages;

/// <summary>Says that a part of the game is still to come.</summary>
public sealed class ComingSoonModalController : BaseModalsController<IComingSoonModalViewPresenter>;
