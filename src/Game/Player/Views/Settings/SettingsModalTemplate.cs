/*
 * Builds the settings modal in code and hands its controls to the SocialLoginViewPresenter on the
 * same root. Build fills one column from top to bottom through the helpers, which give each row a
 * fixed size and store its buttons and texts in the view's internal fields. The language list and
 * the delete-account panel come afterwards as children of the root, so they lie outside the
 * column. Apart from the language toggles no click is wired here: the view does that in OnCreated
 * from the fields, so they must be set before it runs.
 */
using System.Numerics;
using Tilewind.App.Languages;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.Player.Views.Settings;

[Template("SettingsModal")]
internal static class SettingsModalTemplate
{
    private const float Width = 832;
    /// <summary>
    /// Line uses this as the spacing of a row and Small subtracts it when it works out a width.
    /// Both need the same value, or full lines no longer add up to Width.
    /// </summary>
    private const float Gap = 24;
    private const float LanguageRowHeight = 112;

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Modal<SocialLoginViewPresenter>("SETTINGS_TITLE", new(960, 1300), (view, panel) =>
        {
            // With every row showing, the heights are 188 + 136 + 226 + 112 and five lines of 96,
            // in all 1142. Eight gaps of 28 bring that to 1366, more than the panel's 1300, so the
            // column depends on being fitted. A further row adds its height plus 28.
            SceneObject column = ui.FittedColumn(panel, Width, spacing: 28, margin: 200, drop: 24);
            BuildProfile(ui, column, view);
            view._saveProgressButton = ui.Button(
                Line(ui, column, "Save", 136), "SaveProgressButton", "SAVE_PROGRESS_TITLE", new(Width, 136), icon: "cloud");
            view._saveProgressButton.SceneObject.KeepSize(Width, 136);
            view._settingsBar = ui.SettingsBar(column, "Switches", Width);
            view._settingsBar.SceneObject.KeepSize(Width, 226);
            BuildLanguageRow(ui, column, view);
            BuildSupport(ui, column, view);
            BuildLinks(ui, column, view);
            SceneObject account = Line(ui, column, "Account", 96);
            view._resetAccountButton = Small(ui, account, "ResetAccountButton", "RESET_ACCOUNT_TITLE", 2, ButtonKind.Danger);
            view._deleteAccountButton = Small(ui, account, "DeleteAccountButton", "DELETE_ACCOUNT_TITLE", 2, ButtonKind.Danger);
        });
        SocialLoginViewPresenter settings = root.Get<SocialLoginViewPresenter>()!;
        // The lookup goes by name, so the root must have a child called Dimmer or this throws. The
        // button on it lets a tap beside the panel close the modal.
        settings._bgCloseButton = root.Transform.Find("Dimmer")!.SceneObject.Add<UiButton>();
        BuildLanguageList(ui, root, settings);
        // The view hides this panel in OnCreated and shows it when the delete button is pressed.
        settings._deleteAccountPanel = DeleteAccountTemplate.Build(ui, root);
        return root;
    }

    private static void BuildProfile(UiBuilder ui, SceneObject column, SocialLoginViewPresenter view)
    {
        SceneObject card = ui.Row(column, "Profile", new(Width, 188), isOwn: true).SceneObject;
        card.KeepSize(Width, 188);
        view._asyncAvatar = ui.PlayerAvatar(card, "Avatar", 152, new(-318, 2), hasFlag: true);
        TextStyle style = TextStyle.Name with { Size = 50, SmallestShare = 0.45f };
        // The text starts empty until RefreshPlayerName fills it. Rich text is off so that tags in
        // a player's name appear as plain characters, and a name too long for the box ends in an
        // ellipsis.
        view._playerName = ui.Value(card, "Name", "", style, new(474, 90), new(25, 2), TextAlignment.MiddleLeft);
        (view._playerName.IsRich, view._playerName.Overflow) = (false, TextOverflow.Ellipsis);
        view._changeNameButton = ui.RoundButton(card, "ChangeNameButton", "pencil", 112, new(334, 2));
    }

    /// <summary>
    /// The whole row acts as the button, so press look, sound and click sit on the row itself. Flag
    /// and name start empty, and SetLanguage in the view fills both.
    /// </summary>
    private static void BuildLanguageRow(UiBuilder ui, SceneObject column, SocialLoginViewPresenter view)
    {
        SceneObject row = ui.Row(column, "LanguageButton", new(Width, LanguageRowHeight)).SceneObject;
        row.KeepSize(Width, LanguageRowHeight);
        row.Add<UiPressLook>();
        row.Add<ButtonSound>();
        row.Add<UiButton>().Calling(view, static v => v.ToggleLanguageList());
        ui.Label(row, "Caption", "SETTINGS_LANGUAGE", TextStyle.Label, new(250, 80), new(-255, 2), TextAlignment.MiddleLeft);
        view._currentLanguageFlag = ui.Icon(row, "Flag", "", 84, new(-50, 2));
        UiText name = ui.Value(row, "Name", "", TextStyle.Heading, new(300, 80), new(162, 2), TextAlignment.MiddleLeft);
        view._currentLanguageText = name.SceneObject.Add<LocalizedTextPro>();
        ui.Icon(row, "Arrow", "arrow-down", 56, new(358, 2));
    }

    private static void BuildLanguageList(UiBuilder ui, SceneObject root, SocialLoginViewPresenter view)
    {
        // Two cells of 372 and a gap of 20 give the grid a width of 764. Its height of 724 holds
        // six rows, 6 × 104 + 5 × 20, so twelve languages fit.
        const float cellWidth = 372;
        SceneObject list = view._languageDropDown = ui.Object(root, "Languages");
        ui.Dimmer(list).SceneObject.Add<UiButton>().Calling(view, static v => v.ToggleLanguageList());
        SceneObject panel = ui.Panel(list, "Panel", new(900, 932)).SceneObject;
        ui.Ribbon(panel, "SETTINGS_LANGUAGE", 570);
        ui.CloseButton(panel).Calling(view, static v => v.ToggleLanguageList());
        SceneObject grid = ui.Object(panel, "Grid", new((cellWidth * 2) + 20, 724), new(0, -28));
        grid.Add<UiGrid>(static layout => (layout.CellSize, layout.Spacing) = (new Vector2(cellWidth, 104), new Vector2(20)));
        view._contentTr = grid.Transform;
        // The row to copy hangs under the panel, not under the grid: InitViews makes rows only
        // while the grid has no children, so a template in there would keep the list from being
        // filled. It stays inactive, and its copies are switched on.
        view._languageGo = ui.LanguageRow(panel, "Language", cellWidth);
        view._languageGo.SceneObject.SetActive(false);
        foreach ((SystemLanguage language, string code) in LanguageHelper.GetQPLanguages())
        {
            // A code such as "EN" looks for "language-en". A language without a picture is still
            // added, with a null flag.
            Sprite? flag = LookPictures.Find("language-" + code.ToLowerInvariant());
            view._languagesData.Add(new LanguageData { Language = language, FlagSprite = flag });
        }

        list.SetActive(false);
    }

    private static void BuildSupport(UiBuilder ui, SceneObject column, SocialLoginViewPresenter view)
    {
        SceneObject line = Line(ui, column, "Support", 96);
        view._helpButton = Small(ui, line, "HelpButton", "SETTINGS_HELP", 2);
        view._helpDeskNotifier = ui.Notifier(view._helpButton.SceneObject, "Unread", at: new(184, 36));
        view._rateUsButton = Small(ui, line, "RestoreButton", "SETTINGS_RESTORE_PURCHASES", 2);
        view._floatingTextAnchor = line.Transform;
    }

    /// <summary>
    /// ShowLinks in the view hides a whole line through the parent of its first button. Buttons
    /// passed to it together must therefore share a line, and that line should hold nothing that
    /// has to stay visible without them.
    /// </summary>
    private static void BuildLinks(UiBuilder ui, SceneObject column, SocialLoginViewPresenter view)
    {
        SceneObject community = Line(ui, column, "Community", 96);
        view._communityImageButton = ui.IconButton(community, "CommunityPicture", "team");
        view._communityImageButton.SceneObject.KeepSize(96);
        // A share of 1.5 gives 856 / 1.5 - 24, about 547. With the picture's 96 and one gap that
        // fills about 667 of the 832, and the row centres the pair.
        view._communityJoinNowButton = Small(ui, community, "JoinButton", "SETTINGS_JOIN_COMMUNITY", 1.5f);
        SceneObject networks = Line(ui, column, "Networks", 96);
        view._socialFacebookButton = Small(ui, networks, "FacebookButton", "COMMUNITY_FACEBOOK", 3);
        view._socialFacebookGroupButton = Small(ui, networks, "FacebookGroupButton", "COMMUNITY_FACEBOOK_GROUP", 3);
        view._socialInstagramButton = Small(ui, networks, "InstagramButton", "COMMUNITY_INSTAGRAM", 3);
        SceneObject legal = Line(ui, column, "Legal", 96);
        view._privacyPolicyButton = Small(ui, legal, "PrivacyButton", "SETTINGS_PRIVACY_POLICY", 2);
        view._termsServiceButton = Small(ui, legal, "TermsButton", "SETTINGS_TERMS_OF_SERVICE", 2);
    }

    private static SceneObject Line(UiBuilder ui, SceneObject column, string name, float height)
    {
        SceneObject line = ui.Object(column, name, new(Width, height));
        line.KeepSize(Width, height);
        line.Add<UiRow>(static row => (row.Spacing, row.Alignment) = (Gap, Alignment.MiddleCenter));
        return line;
    }

    /// <param name="perLine">How many buttons of this width fill a line.</param>
    private static LookButton Small(
        UiBuilder ui, SceneObject line, string name, string textId, float perLine, ButtonKind kind = ButtonKind.Secondary)
    {
        // A line of n buttons has n - 1 gaps, so one Gap is added to Width before dividing. For
        // two buttons 856 / 2 - 24 = 404, and 404 + 24 + 404 = 832; for three the width is about
        // 261.
        var size = new Vector2(((Width + Gap) / perLine) - Gap, 96);
        LookButton button = ui.Button(line, name, textId, size, kind: kind);
        button.SceneObject.KeepSize(size.X, size.Y);
        button.Label!.LargestSize = 38;
        return button;
    }
}
