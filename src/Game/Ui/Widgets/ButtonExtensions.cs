using Tilewind.Ui.Widgets.Switchers;

namespace Tilewind.Ui.Widgets;

/// <summary>Clicks of buttons that may be missing. Only listeners added at run time are removed.</summary>
public static class ButtonExtensions
{
    /// <summary>Makes the action the only one that a click runs.</summary>
    public static void ReplaceOnClick(this UiButton? button, Action action)
    {
        if (!button.IsAlive())
            return;

        button.Clicked.Clear();
        button.Clicked.Add(action);
    }

    public static void ReplaceOnClick(this UiButton?[] buttons, Action action) =>
        Array.ForEach(buttons, button => button.ReplaceOnClick(action));

    /// <summary>Adds the action once, however often this is called.</summary>
    public static void AddOnClick(this UiButton? button, Action action)
    {
        if (!button.IsAlive())
            return;

        button.Clicked.Remove(action);
        button.Clicked.Add(action);
    }

    public static void AddOnClick(this UiButton?[] buttons, Action action) =>
        Array.ForEach(buttons, button => button.AddOnClick(action));

    public static void RemoveOnClick(this UiButton? button, Action action) => button.OrNull()?.Clicked.Remove(action);

    public static void RemoveOnClickListeners(this UiButton? button) => button.OrNull()?.Clicked.Clear();

    public static void RemoveOnClickListeners(this UiButton?[] buttons) => Array.ForEach(buttons, RemoveOnClickListeners);

    /// <summary>Switches the button, with a fade if it has one.</summary>
    public static void SetInteractableAnimated(this UiButton? button, bool interactable)
    {
        if (!button.IsAlive())
            return;

        if (button.SceneObject.Get<ButtonActiveStateSwitcher>() is { } switcher)
            switcher.SetButtonInteractableAnimated(interactable);
        else
            button.Interactable = interactable;
    }
}
