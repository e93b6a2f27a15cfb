/*
 * Keeps one copy of the background template that BackgroundImageGetter supplies and replaces it
 * when the getter reports a change. It can also move its whole object up beside its parent and
 * back, using the places noted in OnCreated. The getter has to be assigned before
 * InitializeByContext, which otherwise has nothing to pass the context to.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Components;

namespace Tilewind.Levels.Screens;

/// <summary>Holds the level's background, which stays visible behind the success modal.</summary>
public sealed class BackgroundImageController : QzvComponent, IContextInitializable
{
    private const int DefaultSortOrder = -3;

    private SceneObject? _image;
    private Transform? _defaultParent;
    private Transform? _defaultGrandparent;

    public IBackgroundImageGetter? BackgroundImageGetter { get; set; }

    public void InitializeByContext(IContext context) => BackgroundImageGetter?.InitializeByContext(context);

    public void Refresh()
    {
        // A missing getter yields null, which also differs from true, so the present image stays.
        if (BackgroundImageGetter?.ShouldRefreshBg() != true)
            return;

        // The old copy is destroyed before the template is asked for. If there is none, the field
        // becomes null and no background is left.
        _image.OrNull()?.Destroy();
        _image = BackgroundImageGetter.GetPrefab() is { } template
            ? Templates.Copy(template, Transform, active: true)
            : null;
    }

    public void MoveUpInHierarchy()
    {
        if (Transform.Parent is null)
            QzvDebug.LogError(LogCat.Match3, "BG Image is already at the root of hierarchy");
        else
            MoveTo(_defaultGrandparent);
    }

    public void RestoreParentInHierarchy() => MoveTo(_defaultParent);

    protected override void OnCreated()
    {
        // Noted once, before any move, so the targets stay fixed: moving up twice still ends under
        // the same grandparent.
        _defaultParent = Transform.Parent;
        _defaultGrandparent = _defaultParent?.Parent;
        if (SceneObject.Get<UiCanvas>() is { } canvas)
            (canvas.OverridesOrder, canvas.Order) = (true, DefaultSortOrder);
    }

    private void MoveTo(Transform? parent)
    {
        if (parent is null)
            return;

        Transform.SetParent(parent, keepWorldPlace: false);
        Transform.SiblingIndex = 0;
    }
}
