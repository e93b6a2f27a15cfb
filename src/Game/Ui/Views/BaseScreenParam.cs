/*
 * Lets screen parameters go wherever modal parameters are accepted.
 */
namespace Tilewind.Ui.Views;

public class BaseScreenParam : BaseModalParam;
