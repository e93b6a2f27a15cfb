/*
 * Fills, checks and reads the form of a team. SetFields has to come first: it runs LazyInit, which
 * connects the widgets, then enters a team or the defaults and takes the logo picker and the
 * player's level from the handlers. After that the widgets hold the input, except for the logo,
 * whose id is kept in _logoUid. TryValidate gathers it all into a TeamCreationData, while the
 * switch handlers keep the texts of the two switchers up to date.
 */
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.Social.Logos;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Settings;

namespace Tilewind.Meta.Social.Browsing;

/// <summary>The form for a team's name, description, logo, required level and type.</summary>
public sealed class TeamDataView : ContextedUiBehaviour
{
    private const string DefaultTeamLogo = "logo_1";
    private const int MinCharacters = 5;
    private const int MaxCharacters = 30;
    private const int LevelStep = 5;
    private const double PrivateChoiceSeconds = 0.5;
    private const double ShakeSeconds = 0.3;
    private const float ShakeWidth = 6;

    [Authored]
    private UiButton _chooseLogoButton = null!;

    [Authored]
    private TeamLogoView _teamLogoView = null!;

    [Authored]
    private LocalizedTextPro _minCharactersLimitText = null!;

    [Authored]
    private UiInputField _teamNameInputField = null!;

    [Authored]
    private UiInputField _teamDescriptionInputField = null!;

    [Authored]
    private SettingsSwitcherWidget _teamTypeSwitcher = null!;

    [Authored]
    private SettingsSwitcherWidget _requiredLevelSwitcher = null!;

    private IOverlayDialogManager _overlayDialogManager = null!;
    private TeamLogoSelectionScreen _teamLogoSelectionScreen = null!;
    /// <summary>
    /// Null as long as no logo was chosen and the entered team, if any, has none. TryValidate
    /// passes that null on.
    /// </summary>
    private string? _logoUid;
    /// <summary>
    /// The latest shake of the name field, kept so that the next one can end it first.
    /// </summary>
    private Tween? _nameShake;

    /// <summary>The content of the form. If the name is too short or too long, it shakes above a note, and this is null.</summary>
    /// <remarks>Private teams are not available, so the type is always public.</remarks>
    public TeamCreationData? TryValidate()
    {
        // Both limits are included, so 5 and 30 characters pass. Spaces at the ends don't count: "
        // owls " has 4 characters and is refused.
        bool isValid = _teamNameInputField.Text.Trim().Length is >= MinCharacters and <= MaxCharacters;
        _minCharactersLimitText.SceneObject.SetActive(!isValid);
        _minCharactersLimitText.SetTextId("CREATE_TEAM_NAME_LIMIT_TEXT", [MinCharacters, MaxCharacters]);
        if (isValid)
        {
            return new(
                _teamNameInputField.Text,
                _teamDescriptionInputField.Text,
                TeamType.Public,
                _requiredLevelSwitcher.CurrentValue,
                _logoUid);
        }

        // A second tap can come while the field still shakes. Ending the first shake keeps two of
        // them from moving the field at once.
        _nameShake?.Finish();
        _nameShake = _teamNameInputField.Transform.ShakePosition(ShakeSeconds, new(ShakeWidth, 0, 0));
        return null;
    }

    internal static TeamDataView Build(UiBuilder ui, SceneObject page) => page.Add<TeamDataView>(view =>
    {
        view._teamLogoView = TeamLogoView.Build(ui, page, 210, new(-270, 396));
        view._chooseLogoButton =
            ui.Button(page, "ChooseLogo", "TEAM_CHOOSE_LOGO", new(460, 108), new(130, 396), ButtonKind.Secondary);
        Caption("TEAM_NAME", 232);
        view._teamNameInputField = ui.Field(page, "Name", "TEAM_NAME_HINT", new(840, 108), new(0, 146));
        view._minCharactersLimitText = ui
            .Label(page, "NameLimit", "", TextStyle.Small with { Color = Tint.Parse("D02C3C") }, new(840, 44), new(0, 64))
            .Localized();
        Caption("TEAM_DESCRIPTION", 16);
        view._teamDescriptionInputField = ui.Field(page, "Description", "TEAM_DESCRIPTION_HINT", new(840, 108), new(0, -70));
        Caption("TEAM_REQUIRED_LEVEL", -236);
        // The level changes in steps of 5. Its range isn't known yet, as it depends on the player
        // and is set by SetFields.
        view._requiredLevelSwitcher = ui.Stepper(page, "RequiredLevel", 440, new(200, -236), LevelStep);
        Caption("TEAM_TYPE", -384);
        view._teamTypeSwitcher = ui.Stepper(page, "Type", 440, new(200, -384));

        void Caption(string textId, float y) =>
            ui.Label(page, textId, textId, TextStyle.Heading, new(390, 60), new(-220, y), TextAlignment.MiddleLeft);
    });

    /// <param name="team">Null clears the form.</param>
    internal void SetFields(TeamPublicInfo? team, MembershipHandlers handlers)
    {
        LazyInit();
        _teamNameInputField.Text = team?.Name ?? "";
        _teamDescriptionInputField.Text = team?.Description ?? "";
        _teamLogoSelectionScreen = handlers.LogoPicker;
        SetLogo(team?.Thumbnail);
        SetupRequiredLevelSwitcher(team?.RequiredLevel ?? 0, handlers.PlayerLevel);
        SetupTeamTypeSwitcher(team?.TeamType ?? TeamType.Public);
        // Hides a note that an earlier failed check may have left, since the form now holds other
        // content.
        _minCharactersLimitText.SceneObject.SetActive(false);
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _chooseLogoButton.ReplaceOnClick(ChooseLogoHandler);
        // These subscriptions add up, unlike ReplaceOnClick. They belong here and not in
        // SetFields, which runs at each showing of the create tab and would add another handler
        // each time.
        _requiredLevelSwitcher.OnSwitched += RequiredLevelSwitchHandler;
        _requiredLevelSwitcher.OnMaxCapExceeded += RequiredLevelCapExceededHandler;
        _teamTypeSwitcher.OnSwitched += type => TeamTypeSwitchHandler((TeamType)type);
    }

    private void ChooseLogoHandler()
    {
        // The callback is set before each showing, so the choice comes back to this form.
        _teamLogoSelectionScreen.Setup(TeamLogoSelectedHandler);
        _teamLogoSelectionScreen.Show();
    }

    /// <summary>
    /// An empty id from the picker becomes "logo_1". The null that SetFields passes for a team
    /// without a logo goes straight to SetLogo and is not replaced.
    /// </summary>
    private void TeamLogoSelectedHandler(string logoUid) => SetLogo(logoUid.Length > 0 ? logoUid : DefaultTeamLogo);

    /// <summary>
    /// Stores the id and shows it in one step, so that the logo on the form is the one TryValidate
    /// returns.
    /// </summary>
    private void SetLogo(string? uid) => _teamLogoView.Setup(_logoUid = uid);

    /// <summary>A team can require only a level that the player has passed.</summary>
    private void SetupRequiredLevelSwitcher(int requiredLevel, int playerLevel)
    {
        _requiredLevelSwitcher.CurrentValue = requiredLevel;
        _requiredLevelSwitcher.Setup(0, playerLevel);
        // Called directly, so that the text is right without waiting for the player to switch.
        RequiredLevelSwitchHandler(requiredLevel);
    }

    private void RequiredLevelSwitchHandler(int level) => _requiredLevelSwitcher.SetText($"{level}");

    /// <summary>
    /// Tells the player which level is out of reach; the chosen level isn't changed here.
    /// </summary>
    private void RequiredLevelCapExceededHandler(int nextThreshold) =>
        _overlayDialogManager.ShowFloatingText(Transform, "TEAM_LEVEL_EXCEEDED", nextThreshold);

    private void SetupTeamTypeSwitcher(TeamType teamType)
    {
        // The range includes the private type, so the player can select it and learn that it isn't
        // available, instead of not finding it.
        _teamTypeSwitcher.Setup(0, (int)TeamType.Private);
        _teamTypeSwitcher.CurrentValue = (int)teamType;
        SetTeamTypeText(teamType);
    }

    private void SetTeamTypeText(TeamType teamType)
    {
        if (!Enum.IsDefined(teamType))
            QzvDebug.Log(LogCat.Social, $"Couldn't find localization id for team type: {teamType}");
        _teamTypeSwitcher.SetLocalizedTextId(TeamPublicInfo.TextIdOf(teamType));
    }

    /// <summary>
    /// Shows the new type at once. The private one also brings up a note and is switched back after
    /// half a second. A form sent within that time still asks for a public team, because
    /// TryValidate doesn't read this switcher.
    /// </summary>
    private void TeamTypeSwitchHandler(TeamType teamType)
    {
        SetTeamTypeText(teamType);
        if (teamType != TeamType.Private)
            return;

        _overlayDialogManager.ShowFloatingText(Transform, "TEAM_PRIVATE_UNAVAILABLE");
        SwitchTypeBackAfterDelayAsync().Forget();
    }

    private async Task SwitchTypeBackAfterDelayAsync()
    {
        await Frames.Delay(PrivateChoiceSeconds);
        // The form may have been destroyed during the delay, and its widgets must not be touched
        // then. Choosing the private type twice in a row starts two delays, which does no harm as
        // both set the same type.
        if (this.IsAlive())
            SetupTeamTypeSwitcher(TeamType.Public);
    }
}
