namespace Tilewind.Ui.Views;

/// <summary>The base of what screens are told when they are shown.</summary>
public class BaseScreenParam : BaseModalParam;
