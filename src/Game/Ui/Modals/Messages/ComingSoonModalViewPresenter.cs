/*
 * Adds nothing to the base modal view but a distinct type for the template to build.
 */
namespace Tilewind.Ui.Modals.Messages;

public sealed class ComingSoonModalViewPresenter : ModalsViewPresenter, IComingSoonModalViewPresenter;
