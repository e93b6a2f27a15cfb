using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Competitions;

namespace Tilewind.Meta.Narrative;

/// <summary>The name and the league of the event that a dialog belongs to.</summary>
public sealed class DialogHeaderView : QzvComponent
{
    [Authored]
    internal UiText _title = null!;

    [Authored]
    internal UiImage _leagueImage = null!;

    private IContext _context = null!;

    public void Init(IContext context) => _context = context;

    public void RefreshForType(DialogType dialogType, IReadOnlyDictionary<string, object>? specialParams)
    {
        GameEventBase? gameEvent = dialogType switch
        {
            DialogType.None => null,
            DialogType.GameEvent => specialParams?.GetValueOrDefault("EventUid") is string uid
                ? _context.Resolve<IGameEventManager>().FindGameEventByUid(uid)
                : null,
            _ => throw new ArgumentOutOfRangeException(nameof(dialogType)),
        };
        SceneObject.SetActive(gameEvent is not null);
        _leagueImage.SceneObject.SetActive(false);
        _title.Text = gameEvent?.NameText ?? "";
        if (gameEvent is CompetitionGameEvent)
            ShowLeagueAsync(gameEvent.Uid).Forget();
    }

    private async Task ShowLeagueAsync(string eventUid)
    {
        Sprite? icon = await _context.Resolve<IGameEventResourceManager>().GetSpriteAsync(eventUid, "Golden_League_Icon");
        if (Destroyed || icon is null)
            return;

        _leagueImage.Sprite = icon;
        _leagueImage.SceneObject.SetActive(true);
    }
}
