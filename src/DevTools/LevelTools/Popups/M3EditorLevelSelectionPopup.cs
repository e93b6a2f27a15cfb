/*
 * Lets the user pick one name from buttons built for each showing. ShowLevelSelection keeps the
 * callback and copies the template once per name. A click goes through Select, which reports the
 * name and then closes, while the close button goes straight to OnCloseButton.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Ui.Widgets;

namespace Tilewind.DevTools.LevelTools.Popups;

/// <summary>Offers a button for each of some level names.</summary>
public sealed class M3EditorLevelSelectionPopup : QzvComponent, IContextInitializable
{
    [Authored]
    internal UiButton _closeButton = null!;

    [Authored]
    internal UiButton _buttonTemplate = null!;

    private readonly List<UiButton> _levelSelectionButtons = [];
    private Action<string>? _selectCallback;

    public void InitializeByContext(IContext context) => _closeButton.ReplaceOnClick(OnCloseButton);

    /// <param name="selectCallback">Not called if the popup is closed without a choice.</param>
    public void ShowLevelSelection(IEnumerable<string> levelNames, Action<string>? selectCallback)
    {
        _selectCallback = selectCallback;
        foreach (string name in levelNames)
        {
            UiButton button = Templates.Copy(_buttonTemplate, _buttonTemplate.Transform.Parent, active: true);
            button.SceneObject.Name = name;
            button.SceneObject.GetInChildren<UiText>(includeInactive: true)?.Text = name;
            button.ReplaceOnClick(() => Select(name));
            _levelSelectionButtons.Add(button);
        }

        SceneObject.SetActive(true);
    }

    public void Select(string levelName)
    {
        // Has to run before closing, because OnCloseButton clears the callback.
        _selectCallback?.Invoke(levelName);
        OnCloseButton();
    }

    public void OnCloseButton()
    {
        _selectCallback = null;
        SceneObject.SetActive(false);
        foreach (UiButton button in _levelSelectionButtons)
            button.SceneObject.Destroy();
        // The destroyed buttons must leave the list, or the next close would destroy them again.
        _levelSelectionButtons.Clear();
    }
}
