/*
 * Picks what stands above a dialog from the dialog's type and parameters: nothing, the general
 * header, or the competition panel with its texts and league picture. RefreshForType looks an
 * event up through the managers that Init resolves, so Init has to come first. The texts are set
 * at once, while the picture arrives later from an asynchronous load.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Narrative;

/// <summary>Tells which event a dialog belongs to. Only a competition's header has texts.</summary>
public sealed class DialogHeaderView : QzvComponent
{
    [Authored]
    internal SceneObject _completionHeaderHolder = null!;

    [Authored]
    internal SceneObject _competitionHeaderHolder = null!;

    [Authored]
    internal LocalizedTextPro _competitionHeaderTitle = null!;

    [Authored]
    internal LocalizedTextPro _competitionHeaderSubTitle = null!;

    [Authored]
    internal UiImage _leagueImage = null!;

    private IGameEventManager _gameEventManager = null!;
    private IGameEventResourceManager _gameEventResourceManager = null!;

    public void Init(IContext context)
    {
        _gameEventManager = context.Resolve<IGameEventManager>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
    }

    public void RefreshForType(DialogType dialogType, IReadOnlyDictionary<string, object>? specialParams)
    {
        // A game event dialog without a string under "EventUid" also ends with null here, and so
        // does a uid that the manager finds no event for.
        GameEventBase? gameEvent = dialogType switch
        {
            DialogType.None => null,
            DialogType.GameEvent => specialParams?.GetValueOrDefault("EventUid") is string uid
                ? _gameEventManager.FindGameEventByUid(uid)
                : null,
            _ => throw new ArgumentOutOfRangeException(nameof(dialogType)),
        };
        SceneObject.SetActive(gameEvent is not null);
        // This is true for a null event too, but then the whole header is inactive.
        _completionHeaderHolder.SetActive(gameEvent is not CompetitionGameEvent);
        _competitionHeaderHolder.SetActive(gameEvent is CompetitionGameEvent);
        if (gameEvent is not CompetitionGameEvent)
            return;

        ShowLeagueAsync(gameEvent.Uid).Forget();
        (string? title, string? subtitle) = gameEvent.GetDialogueHeader();
        // An empty title or subtitle leaves the text that is already there.
        if (!string.IsNullOrEmpty(title))
            _competitionHeaderTitle.SetTextId(title);

        if (!string.IsNullOrEmpty(subtitle))
            _competitionHeaderSubTitle.SetTextId(subtitle);
    }

    private async Task ShowLeagueAsync(string eventUid)
    {
        Sprite? icon = await _gameEventResourceManager.GetSpriteAsync(eventUid, League.Golden.ToSpriteName());
        // The header may be destroyed while the load runs, so that is checked before the image is
        // touched.
        if (!Destroyed && icon is not null)
            _leagueImage.Sprite = icon;
    }
}
