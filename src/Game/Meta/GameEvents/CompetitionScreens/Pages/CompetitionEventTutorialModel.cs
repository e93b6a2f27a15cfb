/*
 * Shows an event's explanation page and records that the player has seen it. OnSetupContent has
 * CompetitionEventTutorialContent place the event's own layout, which comes back to SetupContent
 * to receive avatars, place labels and prizes. OnShow stores the time of the visit, and OnHide
 * sets the event's marks. InitializeByContext has to run before the setup and OnShow, as both
 * resolve services from the context.
 */
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Languages;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Social;
using Tilewind.Meta.Social.Profiles;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Pages;

/// <summary>The page that explains an event, in the event's own layout.</summary>
public sealed class CompetitionEventTutorialModel : GenericTutorialModel, IContextInitializable
{
    private const string PlaceLoc = "PLACE_LOC";
    private const int AvatarCount = 5;

    private readonly GameEventBase _gameEvent;
    private readonly bool _skipCompetitors;
    /// <summary>
    /// Team mates in shuffled order, kept between calls so that the faces do not change each time
    /// the layout is set up.
    /// </summary>
    private List<TeamMemberData> _teamMatesCached = [];
    private IContext _context = null!;

    /// <param name="gameEvent">The event.</param>
    /// <param name="skipCompetitors">True for a layout that shows no other players.</param>
    public CompetitionEventTutorialModel(GameEventBase gameEvent, bool skipCompetitors)
    {
        (_gameEvent, _skipCompetitors) = (gameEvent, skipCompetitors);
        EventUid = gameEvent.Uid;
    }

    public override string ConfigName => CompetitionEventTutorialConfig.Name;

    public void InitializeByContext(IContext context) => _context = context;

    /// <summary>
    /// SetupContent is passed as a callback, so an event without a layout leaves it uncalled.
    /// </summary>
    public override void OnSetupContent(SceneObject content) => content.Get<CompetitionEventTutorialContent>()
        ?.Setup(_gameEvent, _context.Resolve<IGameEventResourceManager>(), SetupContent);

    public override void OnShow()
    {
        // The sound plays even when there is no player, in which case the timestamp is skipped.
        AudioProxy.PlaySound("QuestBlueprintReward_Outro");
        _context.Resolve<IPlayerManager>().Player
            ?.UpdateLastInteractionTimestamp(_gameEvent.Uid, _context.Resolve<TimeManager>().CurrentTimeStamp());
    }

    public override void OnHide()
    {
        // A side map event is a competition too, so it gets these two marks as well as
        // MarkInfoShown below. Another competition gets just the latter.
        if (_gameEvent is SideMapGameEvent sideMap)
        {
            sideMap.MarkIntroDone();
            sideMap.MarkClean();
        }

        (_gameEvent as CompetitionGameEvent)?.MarkInfoShown();
    }

    /// <summary>Returns what stands before the word for a place. Most languages have the ordinal's mark in their text.</summary>
    private static string Number(int place, SystemLanguage language) => language switch
    {
        // An unknown device language shows English.
        SystemLanguage.English or SystemLanguage.Unknown => $"{place.ToOrdinal()} ",
        SystemLanguage.French => place == 1 ? "1re " : $"{place}e ",
        SystemLanguage.ChineseSimplified => $"第{place}",
        _ => $"{place}",
    };

    /// <summary>Returns the player's avatar, then those of team mates, then made-up ones.</summary>
    private List<string?> PickAvatarUrls()
    {
        // The empty list suits a layout without avatar images. If the layout has images,
        // ShowAvatars reports a mismatch.
        if (_skipCompetitors)
            return [];

        List<TeamMemberData> teamMates = _context.Resolve<ISocialManager>().TeamMates;
        // Shuffles again only when the number of team mates differs from the cached one. An empty
        // team matches the empty cache and needs no shuffle.
        if (_teamMatesCached.Count != teamMates.Count)
            _teamMatesCached = [.. teamMates.OrderBy(static _ => ShowRandom.Next())];

        // The order sets the priority when the list is cut to AvatarCount. With 2 team mates, the
        // result is the player, both mates and the first 2 fake users; with 4 or more mates no
        // fake user gets in.
        return
        [
            .. _teamMatesCached.Select(static mate => mate.Avatar)
                .Prepend(_context.Resolve<IAccountManager>().Profile.Avatar)
                .Concat(_context.Resolve<FakeUsersManager>().GetFakeUsersPublicProfiles().Select(static user => user.Avatar))
                .Take(AvatarCount),
        ];
    }

    private void SetupContent(SceneObject layoutObject)
    {
        // A layout without this component is left as it is, and its prizes are not filled either.
        if (layoutObject.Get<CompetitionInfoLayout>() is not { } layout)
            return;

        ShowAvatars(layout.GetAvatarImages(), PickAvatarUrls());

        var localization = _context.Resolve<ILocalizationManager>();
        SystemLanguage language = localization.getCurrentLanguage();
        // Labels are listed from the first place, so index 0 is place 1. In French the first two
        // labels start with "1re " and "2e ", followed by the localized word.
        foreach ((int index, UiText text) in layout.GetPlacesTextGraphics().Index())
            text.Text = Number(index + 1, language) + localization.getLocalizedText(PlaceLoc);

        // Optional: the prizes are filled only if the layout has the component for them.
        layoutObject.Get<CompetitionInfoLayoutGenericInitializable>()?.Init(_gameEvent.Uid);
    }

    private void ShowAvatars(IReadOnlyList<AsyncAvatar> images, List<string?> urls)
    {
        // The counts must match exactly, or no avatar is set up: 4 images with 5 urls log an error
        // and stop here. A layout without images passes whatever the number of urls, and the loop
        // below then has nothing to pair.
        if (images.Count > 0 && images.Count != urls.Count)
        {
            QzvDebug.LogError(
                LogCat.General,
                $"Count mismatch while trying to initialize avatars for {EventUid}; "
                + $"images count = {images.Count} urls count = {urls.Count}");
            return;
        }

        // A url may be null, for a profile without an avatar, and is passed on as it is.
        foreach ((AsyncAvatar image, string? url) in images.Zip(urls))
            image.Setup(new AvatarInfo(url, null));
    }
}
