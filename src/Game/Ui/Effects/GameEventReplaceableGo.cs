/*
 * Swaps the first child of its own transform for a copy of the template that the resource manager
 * holds for an event uid and a name. Init must run before Refresh, and the copy is moved to index
 * 0 because Clear and InvokeOnGo look there.
 */
using Tilewind.Core.Components;
using Tilewind.Meta.GameEvents;

namespace Tilewind.Ui.Effects;

/// <summary>Shows a part that came with an event, and nothing while there is none.</summary>
public sealed class GameEventReplaceableGo : QzvComponent
{
    private IGameEventResourceManager _resourceManager = null!;

    private Transform _holder => Transform;

    public void Init(IGameEventResourceManager resourceManager) => _resourceManager = resourceManager;

    public void Refresh(string gameEventUid, string name)
    {
        SceneObject? template = _resourceManager.GetGenericAsset<SceneObject>(gameEventUid, name);
        SceneObject.SetActive(template is not null);
        // A first child with the template's name counts as already shown, so a repeated refresh
        // keeps it and its state.
        if (template is not null && FirstChild()?.Name == template.Name)
            return;

        Clear();
        if (template is not null)
            Templates.Copy(template, _holder, active: true).Transform.SiblingIndex = 0;
    }

    public void Clear() => FirstChild()?.DestroyNow();

    public void InvokeOnGo(Action<SceneObject> action)
    {
        if (FirstChild() is { } child)
            action(child);
    }

    private SceneObject? FirstChild() => _holder.Children.FirstOrDefault()?.SceneObject;
}
