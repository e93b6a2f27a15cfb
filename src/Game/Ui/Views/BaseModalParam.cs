/*
 * Gives modal parameters a shared base that counts as IBaseViewParams.
 */
namespace Tilewind.Ui.Views;

public class BaseModalParam : IBaseViewParams;
