using Tilewind.App.Contexts;
using Tilewind.Backend.Chat;
using Tilewind.Config;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Social.IceBreaking;

/// <summary>Leads from the banner of the day's question to its answer sheet, and on to the team's answers.</summary>
internal sealed class IceBreakerFlow(SocialViewPresenter screen, IContext context)
{
    private readonly IceBreakerManager _manager = context.Resolve<IceBreakerManager>();

    /// <summary>Questions come as overrides, which otherwise wait for the next change of screen. A level is left alone.</summary>
    public async Task ApplyNewQuestions()
    {
        bool isInLevel = (context.Resolve<IScreensManager>().GetCurrentScreenType() & ScreenType.Levels) != 0;
        if (isInLevel || _manager.GetTodayQuestion() is not null)
            return;

        await context.Resolve<IConfig>().TriggerOnConfigUpdated();
        if (screen.IsAlive())
            SetupPanel();
    }

    public void SetupPanel()
    {
        IceBreakerQuestion? question = _manager.GetTodayQuestion();
        screen._iceBreakerPanel.SceneObject.SetActive(question is not null);
        if (question is not null)
            screen._iceBreakerPanel.Setup(
                question, _manager.IsAnswered(question), Open, context.Resolve<GameNotificationManager>());
    }

    private void Open()
    {
        if (_manager.GetTodayQuestion() is not { } question || screen.TryHandleConnectionProblem())
            return;

        if (_manager.IsAnswered(question))
            OpenAnswers(question);
        else
            screen._iceBreakerScreen.Open(question, answer => Answer(question, answer));

        SetupPanel();
    }

    /// <summary>The player may have left the chat while the reward was flying.</summary>
    private void OpenAnswers(IceBreakerQuestion question)
    {
        if (screen.IsAlive() && screen._teamChatView.SceneObject.ActiveSelf)
            screen._iceBreakerAnswersScreen.Open(question, screen.Chat);
    }

    /// <summary>Only the first answer counts. The reward is saved together with the mark that it was paid.</summary>
    private void Answer(IceBreakerQuestion question, string answer)
    {
        if (_manager.IsAnswered(question) || screen.TryHandleConnectionProblem())
            return;

        if (question.Reward is { } reward)
            new TeamWallet(context).Earn(reward, "ice_breaker", question.Uid, onShown: () => OpenAnswers(question));
        else
            OpenAnswers(question);

        _manager.MarkAsAnswered(question);
        screen._iceBreakerScreen.HideWithAnimation();
        SetupPanel();
        screen.Chat.Post(new ChatMessageRequest
        {
            MessageType = nameof(MessageType.IceBreakerAnswer),
            Text = answer,
            AdditionalProperties = new() { [ChatProperties.IceBreakerQuestionUid] = question.Uid },
        });
    }
}
