/*
 * Loads a description for each booster on demand, keeps one inactive copy of it as a child, and
 * activates the one that is asked for. Show and Preload both go through Load, which registers the
 * copy and remembers its key so that Release can return it to the provider. Init has to come
 * before any loading, because it sets that provider. The field _shownUid ties the asynchronous
 * loads to the latest request.
 */
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Content.Resources;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render;

namespace Tilewind.Levels.Help;

/// <summary>Holds the descriptions of all boosters and shows one at a time.</summary>
public sealed class BoostDescriptionIcon : QzvComponent
{
    public const string PrefabPrefix = "prefabs/descicon_";

    private readonly Dictionary<string, (SceneObject Icon, BoostDescription Description)> _icons = [];
    private readonly HashSet<string> _loadedIcons = [];
    private ResourceProviderBase? _match3ResourceProvider;
    private string _shownUid = "";

    public void Init(IContext context) =>
        _match3ResourceProvider = (ResourceProviderBase)context.Resolve<IMatch3SharedResourceProvider>();

    /// <summary>Loads the descriptions of all boosters of a level.</summary>
    public async Task Preload(ILevel? level)
    {
        // The boosters are loaded one after another, and a null level loads nothing.
        foreach (string uid in level?.Config.TrueEligibleBoosts() ?? [])
        {
            if (!_icons.ContainsKey(uid))
                await Load(uid);
        }
    }

    public async Task Show(string boosterUid, string nameTextId, string descriptionTextId)
    {
        // Hide clears _shownUid, so it has to run before the new id is stored.
        Hide();
        _shownUid = boosterUid;
        if (!_icons.ContainsKey(boosterUid))
            await Load(boosterUid);

        // Another booster may have been pressed, or this one released, while its description was loading.
        if (_shownUid != boosterUid || !_icons.TryGetValue(boosterUid, out (SceneObject Icon, BoostDescription Text) known))
            return;

        known.Icon.SetActive(true);
        known.Text.SetInfo(nameTextId, descriptionTextId);
    }

    public void Hide()
    {
        // Clearing the id also cancels a Show that is still waiting for its load: the copy is
        // registered, but stays inactive.
        _shownUid = "";
        foreach ((SceneObject icon, _) in _icons.Values)
        {
            if (icon.ActiveSelf)
                icon.SetActive(false);
        }
    }

    public void Release()
    {
        if (_loadedIcons.Count > 0)
            _match3ResourceProvider?.ReleaseCached([.. _loadedIcons]);

        _loadedIcons.Clear();
        _icons.Clear();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Release();
    }

    private async Task Load(string boosterUid)
    {
        string key = PrefabPrefix + boosterUid;
        var template = await _match3ResourceProvider!.CacheAndLoadAsync<SceneObject>(this, key, AssetLoadPriority.InQueue);
        // The component may have been destroyed during the wait, in which case the asset goes
        // straight back. Preload and Show can also load the same booster at the same time; only
        // the first to finish registers a copy, as a second Add with that key would throw.
        if (!this.IsAlive())
            _match3ResourceProvider.ReleaseCached(key);
        else if (!_icons.ContainsKey(boosterUid))
            Register(template, boosterUid, key);
    }

    private void Register(SceneObject template, string boosterUid, string key)
    {
        SceneObject icon = Templates.Copy(template, Transform);
        _icons.Add(boosterUid, (icon, icon.Get<BoostDescription>()!));
        icon.SetActive(false);
        _loadedIcons.Add(key);
    }
}
