namespace Tilewind.Ui.Widgets.Switchers;

/// <summary>A component whose look depends on the value of an enumeration.</summary>
public interface IUIComponentSwitcher<T>
    where T : struct, Enum
{
    T CurrentState { get; set; }
}
