using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Meta.Social.Teams;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>The question that is quoted above an answer in the chat. A long one is collapsed at first.</summary>
public sealed class IceBreakerQuestionMessageView : QzvComponent
{
    [Authored]
    private CollapsableMessageText _collapsableMessageText = null!;

    private IceBreakerQuestion? _question;

    public void Setup(IceBreakerQuestion question) => _question = question;

    /// <summary>Shows the question with its top left corner at a place, and returns its size; zero without a question.</summary>
    public Vector2 Place(ILocalizationManager localization, Vector2 corner, float width, Action refreshLayout)
    {
        SceneObject.SetActive(_question is not null);
        if (_question is null)
            return Vector2.Zero;

        string text = localization.getLocalizedText(_question.Question);
        return _collapsableMessageText.Place(text, corner, width, collapses: true, refreshLayout);
    }

    internal static IceBreakerQuestionMessageView Build(UiBuilder ui, SceneObject bubble)
    {
        TextStyle style = TextStyle.Small with { Color = LookColors.Amount };
        var text = CollapsableMessageText.Build(ui, bubble, "Question", style, TextAlignment.TopLeft);
        return text.SceneObject.Add<IceBreakerQuestionMessageView>(view => view._collapsableMessageText = text);
    }
}
