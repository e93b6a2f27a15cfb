using Tilewind.Core.Pools;

namespace Tilewind.Content;

/// <summary>A pool whose template is loaded by its name before the first copy is made.</summary>
public sealed class AsyncGoPool : GoPool
{
    private string? _loadedTemplateName;

    public AsyncGoPool(string? templateName, Transform? parent, int quantity, Action<SceneObject>? onCreate = null)
        : base(templateName, parent, quantity, onCreate)
    {
    }

    public AsyncGoPool(SceneObject template, Transform? parent, int quantity, Action<SceneObject>? onCreate = null)
        : base(template, parent, quantity, onCreate)
    {
    }

    public bool IsReady => Template.IsAlive();

    public async Task LoadTemplateAsync(GenericResourceProvider resourceProvider, AssetLoadPriority priority)
    {
        if (IsReady)
            return;

        string name = TemplateName ?? throw new InvalidOperationException("There is no template name set to load");
        Template = await resourceProvider.CacheAndLoadAsync<SceneObject>(this, name, priority);
        _loadedTemplateName = name;
        TemplateName = null;
    }

    /// <summary>Releases the loaded template. The pool must be given its name again to reload it.</summary>
    public void UnloadTemplate(GenericResourceProvider resourceProvider)
    {
        if (_loadedTemplateName is not { } name)
            return;

        resourceProvider.ReleaseCached(name);
        _loadedTemplateName = null;
        Template = null;
    }
}
