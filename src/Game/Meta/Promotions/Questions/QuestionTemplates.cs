/*
 * Builds the survey, form and review modals in code, looked up by template name. Build picks a
 * builder from one dictionary: surveys pass a config to Survey, the forms share Form, and Tshirt
 * takes what Form returns and adds the terms and a confirmation. A builder creates the widgets and
 * hands them to the view's fields; the view attaches its click handlers later, in its own setup. A
 * field that is not filled here keeps its initial value, often null.
 */
using System.Numerics;
using Tilewind.App.Links;
using Tilewind.Meta.Promotions.Views;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.Meta.Promotions.Questions;

/// <summary>The modals of the surveys, the forms and the request for a review.</summary>
[TemplateFamily]
internal static class QuestionTemplates
{
    private const float Width = PromotionLook.ContentWidth;
    private const string SubmitTextId = "PROMO_SEND";

    private static readonly Vector2 s_row = new(Width - 20, 104);
    private static readonly Vector2 s_markPlace = new(-330, 3);

    /// <summary>
    /// The values are functions, so a modal and its config are made when Build asks for them, and
    /// anew for each call. Names reports the keys, so a new entry needs no second list.
    /// </summary>
    private static readonly Dictionary<string, Func<UiBuilder, SceneObject>> s_builders = new()
    {
        ["promo_survey_difficulty_modal"] = static ui => Survey(ui, new SurveyPromotionConfig
        {
            Uid = "survey_difficulty",
            Title = "SURVEY_TITLE",
            Question = "SURVEY_DIFFICULTY_QUESTION",
            Reward = "regular=100,life_inf=30",
            SingleAnswer = true,
            AllowInputAnswer = true,
            Answers =
            [
                new("too_easy", "SURVEY_DIFFICULTY_EASY"),
                new("just_right", "SURVEY_DIFFICULTY_RIGHT"),
                new("too_hard", "SURVEY_DIFFICULTY_HARD"),
                new("mixed", "SURVEY_DIFFICULTY_MIXED"),
            ],
        }),
        ["promo_survey_favourites_modal"] = static ui => Survey(ui, new SurveyPromotionConfig
        {
            Uid = "survey_favourites",
            Title = "SURVEY_TITLE",
            Question = "SURVEY_FAVOURITES_QUESTION",
            Reward = "regular=150,cardpack=1",
            RandomizeOrder = true,
            AllowInputAnswer = true,
            Answers =
            [
                new("levels", "SURVEY_FAVOURITES_LEVELS"),
                new("building", "SURVEY_FAVOURITES_BUILDING"),
                new("team", "SURVEY_FAVOURITES_TEAM"),
                new("cards", "SURVEY_FAVOURITES_CARDS"),
            ],
        }),
        ["promo_rate_us_modal"] = RateUs,
        ["promo_wish_modal"] = static ui => Form<InputPromotionView>(
            ui, "wish", "PROMO_WISH_TITLE", "PROMO_WISH_DESC", "PROMO_WISH_HINT", "map", "regular=150"),
        ["promo_email_modal"] = static ui => Form<EmailInputPromotionView>(
            ui, "email", "PROMO_EMAIL_TITLE", "PROMO_EMAIL_DESC", "PROMO_EMAIL_HINT", "mail", "regular=200"),
        ["promo_tshirt_modal"] = Tshirt,
    };

    public static IEnumerable<string> Names => s_builders.Keys;

    /// <summary>
    /// The indexer throws on a name that is not a key, so pass one that Names lists.
    /// </summary>
    public static SceneObject Build(UiBuilder ui, string name) => s_builders[name](ui);

    private static SceneObject Survey(UiBuilder ui, SurveyPromotionConfig config) =>
        ui.PromotionPanel<SurveyPromotionView>(config.Title, 1320, (view, panel) =>
        {
            // It opens at once, since a banner offers it over another modal.
            (view._config, view._promotionInteractionParameter) = (config, config.Uid);
            (view._showMode, view._canBeClosed) = (ShowMode.Immediate, false);
            view._titleText = LookModals.TitleOf(panel);
            view._questionText =
                ui.Paragraph(panel, "Question", config.Question, TextStyle.Heading, new(Width, 100), new(0, 500)).Localized();
            view._multiAnswerHolders =
                [ui.Label(panel, "Several", "SURVEY_SEVERAL", TextStyle.Label, new(Width, 46), new(0, 432)).SceneObject];

            // Has room for five rows: four answers and the free text take 5 x 104 plus 4 gaps of
            // 12, which is 568 of the 570 units. A sixth row would need 684 and so a taller area.
            SceneObject answers = ui.Object(panel, "Answers", new(Width, 570), new(0, 108));
            answers.Add<UiColumn>(static column => (column.Spacing, column.Alignment) = (12, Alignment.MiddleCenter));
            view._answersRoot = answers.Transform;
            // The pattern hangs on the panel, not in the answers' column: the view reports a row's
            // place by its index among its siblings, and the pattern would count as one.
            view._answerPrefab = AddAnswerPattern(ui, panel);
            AddInputAnswer(ui, view, answers);
            view._rewardView = ui.PromotionReward(panel, -295);
            view._answerButton = ui.MainButton(panel, "SubmitButton", SubmitTextId, at: new(0, -490));
            view._floatingTextAnchor = ui.Object(panel, "MessageAnchor", Vector2.Zero, new(0, -400)).Transform;
        });

    private static SurveyAnswerView AddAnswerPattern(UiBuilder ui, SceneObject panel)
    {
        SceneObject row = ui.Object(panel, "Answer", s_row);
        row.KeepSize(s_row.X, s_row.Y);
        row.SetActive(false);
        return row.Add<SurveyAnswerView>(view =>
        {
            // Both looks have the row's size and start out active, so SetSelected must run on a
            // copy before it is seen, or the two would show together.
            view._notSelectedHolders = [ui.Piece(row, "Plain", "row", s_row).SceneObject];
            SceneObject chosen = ui.Piece(row, "Chosen", "row-own", s_row).SceneObject;
            // AddMark returns the check alone, so the box under it belongs to neither look and
            // stays visible in both.
            view._selectedHolders = [chosen, AddMark(ui, row)];
            view._answerText =
                ui.Label(row, "Text", "", TextStyle.Body, new(640, 90), new(42, 3), TextAlignment.MiddleLeft).Localized();
            view._actionButton = row.Add<UiButton>();
            row.Add<ButtonSound>();
        });
    }

    private static void AddInputAnswer(UiBuilder ui, SurveyPromotionView view, SceneObject answers)
    {
        UiInputField field = view._answerInputField = AddField(ui, answers, "SURVEY_OTHER", default);
        // The text area is found by name, so renaming it where fields are built breaks this row.
        // It gets the width and offset of an answer's label, 640 and (42, 3), which lines the
        // typed words up with the answers and leaves room for the mark at x -330.
        var window = (UiRect)field.Transform.Find("Window")!;
        (window.SizeDelta, window.AnchoredPosition) = (window.SizeDelta with { X = 640 }, new Vector2(42, 3));
        field.SceneObject.KeepSize(s_row.X, s_row.Y);
        view._inputAnswerHolder = field.SceneObject;
        view._inputAnswerSelectedHolders = [AddMark(ui, field.SceneObject)];
    }

    /// <summary>Adds an empty box and returns the check mark that lies over it.</summary>
    private static SceneObject AddMark(UiBuilder ui, SceneObject row)
    {
        // The box lets taps through, so that they reach the row or the field beneath it.
        ui.Recess(row, "Box", new(56), s_markPlace).CatchesPointer = false;
        return ui.Icon(row, "Check", "check", 72, s_markPlace + new Vector2(6)).SceneObject;
    }

    private static UiInputField AddField(UiBuilder ui, SceneObject parent, string hintId, Vector2 at)
    {
        // Holds for the survey's free text and for the forms alike. The views trim the text
        // afterwards, so spaces at its ends count towards the limit but are not submitted.
        const int mostCharacters = 200;
        UiInputField field = ui.Field(parent, "Field", hintId, s_row, at);
        field.CharacterLimit = mostCharacters;
        return field;
    }

    private static SceneObject RateUs(UiBuilder ui) =>
        ui.PromotionPanel<RateUsPromotionView>("RATE_US_TITLE", 1060, (view, panel) =>
        {
            view._promotionInteractionParameter = "rate_us";
            SceneObject stage = ui.Showcase(panel, new(Width, 400), new(0, 225), PromotionColors.Sea);
            ui.Floating(stage, "Guide", "guide", 330, new(0, -15));
            ui.Floating(stage, "LeftStar", "star", 130, new(-260, 30));
            ui.Floating(stage, "RightStar", "star", 130, new(260, 30));
            ui.Paragraph(panel, "Question", "RATE_US_QUESTION", TextStyle.Heading, new(Width, 110), new(0, -60));
            view._negativeButton = AddFace("NegativeButton", "promo-face-sad", "RATE_US_NEGATIVE", -265);
            view._neutralButton = AddFace("NeutralButton", "promo-face-unsure", "RATE_US_NEUTRAL", 0);
            view._positiveButton = AddFace("PositiveButton", "promo-face-happy", "RATE_US_POSITIVE", 265);

            // Button and caption share x and so form one column. The columns stand 265 apart and a
            // caption is 250 wide, which leaves 15 between neighbours.
            UiButton AddFace(string name, string picture, string textId, float x)
            {
                ui.Paragraph(panel, name + "Text", textId, TextStyle.Name, new(250, 90), new(x, -395));
                return ui.IconButton(panel, name, picture, 210, new(x, -240));
            }
        });

    /// <summary>
    /// Wires only what InputPromotionView and its base declare, which the constraint makes
    /// available for a derived view too. Fields that a derived view adds must be filled by the
    /// caller, as Tshirt does.
    /// </summary>
    private static SceneObject Form<TView>(
        UiBuilder ui, string uid, string titleId, string textId, string hintId, string picture, string reward)
        where TView : InputPromotionView, new() =>
        ui.PromotionPanel<TView>(titleId, 1220, (view, panel) =>
        {
            view._config = new InputPromotionConfig { AnalyticsUid = uid, Reward = reward };
            (view._promotionInteractionParameter, view._canBeClosed) = (uid, false);
            SceneObject stage = ui.Showcase(panel, new(Width, 360), new(0, 325), PromotionColors.Sunset);
            ui.Floating(stage, "Guide", "guide", 290, new(-150, -15));
            ui.Floating(stage, "Picture", picture, 240, new(150, -5));
            ui.Paragraph(panel, "Text", textId, TextStyle.Lead, new(Width, 140), new(0, 55));
            view._inputField = AddField(ui, panel, hintId, new(0, -85));
            view._rewardView = ui.PromotionReward(panel, -255, useGiftBox: false);
            view._submitButton = ui.MainButton(panel, "SubmitButton", SubmitTextId, at: new(0, -440));
            view._floatingTextAnchor = ui.Object(panel, "MessageAnchor", Vector2.Zero, new(0, -30)).Transform;
            panel.Add<InputMover>(mover =>
            {
                (mover._root, mover._inputField) = ((UiRect)panel.Transform, view._inputField);
                // InputMover moves to an absolute height, so both ends are taken from where the
                // panel stands: from 0 it goes to 24 and back to 0. A fixed start would leave a
                // panel that stands elsewhere in the wrong place.
                mover._riseStart = mover._root.AnchoredPosition.Y;

                // A desktop has no keyboard on the screen, and a button must not move away between press and release.
                mover._riseEnd = mover._riseStart + 24;
            });
        });

    private static SceneObject Tshirt(UiBuilder ui)
    {
        SceneObject root = Form<TshirtEmailSubmitPromotionView>(
            ui, "tshirt", "PROMO_TSHIRT_TITLE", "PROMO_TSHIRT_DESC", "PROMO_EMAIL_HINT", "icon_tshirt", "regular=200");
        TshirtEmailSubmitPromotionView view = root.Get<TshirtEmailSubmitPromotionView>()!;
        // Form returns the root alone, so the panel is reached as the parent of the field that
        // Form put on it. Moving the field into another container would move the terms as well.
        SceneObject form = view._inputField.Transform.Parent!.SceneObject;
        UiText terms = ui.Label(form, "Terms", "PROMO_TERMS", TextStyle.Name with { Size = 30 }, new(Width, 44), new(0, -542));
        (terms.IsRich, terms.CatchesPointer) = (true, true);
        terms.SceneObject.Add<PromotionHyperlinksHandler>(
            links => (links._linkText, links._hyperlinks) = (terms, [("terms", SocialLinks.TermsOfServiceUrl)]));

        // Hangs on the root and is added after the panel, so that it lies over the whole form. It
        // stays inactive until the view's OnSubmit shows it.
        SceneObject confirmation = view._confirmationModal = ui.Dimmer(root).SceneObject;
        SceneObject panel = ui.Panel(confirmation, "Confirmation", new(Width, 520)).SceneObject;
        ui.Paragraph(panel, "Text", "PROMO_TSHIRT_CONFIRM", TextStyle.Heading, new(660, 200), new(0, 90));
        // The view gives the same submission to each button in this array; the form's own send
        // button only opens the confirmation.
        view._confirmationModalButtons = [ui.MainButton(panel, "ConfirmButton", "GENERIC_OK", 420, new(0, -110))];
        confirmation.SetActive(false);
        return root;
    }
}
