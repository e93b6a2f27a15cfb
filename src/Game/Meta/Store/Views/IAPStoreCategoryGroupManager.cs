/*
 * Keeps the registered tab buttons by uid, and on a press disables the button of the pressed uid
 * and enables the rest, so an unregistered uid leaves all of them enabled.
 */
using Tilewind.Core.Components;

namespace Tilewind.Meta.Store.Views;

/// <summary>Keeps the selected tab from being pressed again.</summary>
public sealed class IAPStoreCategoryGroupManager : QzvComponent
{
    private readonly Dictionary<string, UiButton> _categoryButtons = [];

    public void RegisterCategoryButton(string uid, UiButton button) => _categoryButtons[uid] = button;

    public void ResetCategoryButtons() => _categoryButtons.Clear();

    public void CategoryButtonPressed(string pressedUid)
    {
        foreach ((string uid, UiButton button) in _categoryButtons)
            button.Interactable = uid != pressedUid;
    }
}
