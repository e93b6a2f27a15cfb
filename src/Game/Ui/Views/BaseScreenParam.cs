namespace Tilewind.Ui.Views;

/// <summary>The base of screen parameters.</summary>
public class BaseScreenParam : BaseModalParam;
