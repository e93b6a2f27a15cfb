using Engine.Clips;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui;

namespace Tilewind.Meta.Races;

/// <summary>Shows one picture of an event at a time, and keeps the others for the next time.</summary>
public sealed class EventPictureRenderer : ContextedUiBehaviour
{
    [Authored]
    internal Transform _pictureHolderTransform = null!;

    /// <summary>The sibling index of a new picture in the holder.</summary>
    [Authored]
    internal int _pictureSiblingIndex;

    /// <summary>Shows while the event has no picture of its own.</summary>
    [Authored]
    internal SceneObject? _usualPicture;

    /// <summary>Keeps another element on a part of the picture, if that is a figure.</summary>
    [Authored]
    internal PartFollower? _boneFollowerGraphic;

    /// <summary>Empty keeps the part that the follower names itself.</summary>
    [Authored]
    internal string _boneToFollowName = "child";

    private readonly Dictionary<string, SceneObject> _eventPictures = [];
    private IGameEventResourceManager? _resourceManager;

    /// <param name="eventUid">Names the event that brings the picture.</param>
    /// <param name="templateName">The picture's name in the look of the event.</param>
    /// <param name="settingsKey">The name of that look.</param>
    public void RefreshFromConfig<TConfig>(string eventUid, string templateName, string settingsKey)
        where TConfig : EventVisualConfig =>
        Show(KeyOf(eventUid, templateName), () => FindTemplate<TConfig>(eventUid, templateName, settingsKey));

    /// <summary>Shows a template that is an asset of the event itself. A missing one logs nothing.</summary>
    public void Refresh(string eventUid, string templateName) =>
        Show(KeyOf(eventUid, templateName), () => _resourceManager?.GetGenericAsset<SceneObject>(eventUid, templateName));

    public void HideEventPicture(string eventUid, string templateName)
    {
        if (_eventPictures.TryGetValue(KeyOf(eventUid, templateName), out SceneObject? picture))
            picture.SetActive(false);
    }

    /// <summary>Plays a clip again and again, if the picture is a figure.</summary>
    public void SetSkeletonAnimClipIfCan(string eventUid, string templateName, string animationName)
    {
        if (_eventPictures.TryGetValue(KeyOf(eventUid, templateName), out SceneObject? picture))
            picture.Get<SkeletonView>()?.Play(animationName, loops: true);
    }

    protected override void InitWithContextInternal(IContext context) =>
        _resourceManager = context.Resolve<IGameEventResourceManager>();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _eventPictures.Clear();
    }

    private static string KeyOf(string eventUid, string templateName) => $"{eventUid}_{templateName}";

    private void Show(string key, Func<SceneObject?> findTemplate)
    {
        LazyInit();
        foreach (SceneObject other in _eventPictures.Values)
            other.SetActive(false);

        if (!_eventPictures.TryGetValue(key, out SceneObject? picture) && findTemplate() is { } template)
            picture = _eventPictures[key] = CreatePicture(template);

        picture?.SetActive(true);
        _usualPicture?.SetActive(picture is null);
        _boneFollowerGraphic?.Figure = picture?.Get<SkeletonView>();
        if (_boneToFollowName.Length > 0)
            _boneFollowerGraphic?.Part = _boneToFollowName;
    }

    private SceneObject? FindTemplate<TConfig>(string eventUid, string templateName, string settingsKey)
        where TConfig : EventVisualConfig
    {
        if (_resourceManager?.GetGenericAsset<TConfig>(eventUid, settingsKey) is not { } config)
        {
            QzvDebug.LogError(LogCat.General, $"{settingsKey} not found for event {eventUid}");
            return null;
        }

        SceneObject? template = config.FindTemplateByName(templateName);
        if (template is null)
            QzvDebug.LogError(LogCat.General, $"{templateName} not found in {settingsKey} for event {eventUid}");

        return template;
    }

    private SceneObject CreatePicture(SceneObject template)
    {
        SceneObject picture = Templates.Copy(template, _pictureHolderTransform, active: true);
        picture.Transform.SiblingIndex = _pictureSiblingIndex;
        return picture;
    }
}
