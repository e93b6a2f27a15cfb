using System.Globalization;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Widgets.Switchers;

/// <summary>Activates the objects that share a flag with the current state and deactivates the others.</summary>
/// <typeparam name="T">An enumeration of 32-bit flags.</typeparam>
public class SceneObjectSetActiveSwitcher<T> : QzvComponent, IUIComponentSwitcher<T>
    where T : struct, Enum
{
    [Authored]
    internal List<SceneObjectWithState> _objectByStates = [];

    [Authored]
    internal T _currentState;

    public T CurrentState
    {
        get => _currentState;
        set
        {
            if (EqualityComparer<T>.Default.Equals(_currentState, value))
                return;

            _currentState = value;
            UpdateObjectsStates();
        }
    }

    /// <summary>Adds an object that is shown under any of the given flags.</summary>
    public void Bind(SceneObject sceneObject, T states) =>
        _objectByStates.Add(new SceneObjectWithState { stateValue = MaskOf(states), sceneObject = sceneObject });

    public void UpdateObjectsStates()
    {
        int mask = MaskOf(_currentState);
        foreach (SceneObjectWithState entry in _objectByStates)
            entry.sceneObject.SetActiveSafe((mask & entry.stateValue) != 0);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        UpdateObjectsStates();
    }

    private static int MaskOf(T states) => Convert.ToInt32(states, CultureInfo.InvariantCulture);
}
