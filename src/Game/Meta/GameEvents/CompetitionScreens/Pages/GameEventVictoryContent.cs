/*
 * Fills the victory page for the event with a given uid. Setup looks up the event, writes its name
 * into the message, copies its victory prefab into the holder and starts the view on the copy. A
 * short delay then leads to the sound, whether or not there was a picture.
 */
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Meta.GameEvents.CompetitionScreens.Art;
using Tilewind.Ui;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Pages;

/// <summary>Places an event's own victory picture, if it has one, and names the event below it.</summary>
public sealed class GameEventVictoryContent : ContextedUiBehaviour
{
    [Authored]
    internal Transform _victoryViewHolder = null!;

    [Authored]
    internal LocalizedTextPro _messageText = null!;

    /// <summary>In seconds.</summary>
    [Authored]
    internal float _introSoundDelay = 0.08f;

    private IGameEventManager _gameEventManager = null!;
    private IGameEventResourceManager _resourceManager = null!;

    public void Setup(string eventUid)
    {
        LazyInit();
        GameEventBase? gameEvent = _gameEventManager.FindGameEventByUid(eventUid);
        // An event that is no longer found leaves the name empty, and the message still appears.
        _messageText.SetTextId("GAMEEVENT_VICTORY_MESSAGE", [gameEvent?.NameText ?? ""]);
        // Both the prefab and a GameEventVictoryView on its copy are needed to go on. A copy
        // without that view stays in the holder but is not started.
        if (_resourceManager.GetGenericAsset<SceneObject>(eventUid, GameEventResKeys.VictoryPrefab) is { } template
            && Templates.Copy(template, _victoryViewHolder).Get<GameEventVictoryView>() is { } view)
        {
            view.Apply(gameEvent);
            view.Show();
        }

        Tweens.Delay(_introSoundDelay, static () => AudioProxy.PlaySound("GameEventAllJigsawsRevealed"), this);
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _gameEventManager = context.Resolve<IGameEventManager>();
        _resourceManager = context.Resolve<IGameEventResourceManager>();
    }
}
