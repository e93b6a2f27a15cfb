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
    private const int MostTries = 5;
    private const double RetrySeconds = 1;

    private readonly IceBreakerManager _manager = context.Resolve<IceBreakerManager>();
    private readonly TeamWallet _wallet = new(context);

    private IceBreakerPanel Panel => screen._iceBreakerPanel;

    /// <summary>Shows the question of the day, or waits a little for one that is on its way.</summary>
    public void FollowDate()
    {
        SetupIceBreaker();
        ApplyNewQuestionsAsync().Forget();
    }

    private void SetupIceBreaker()
    {
        IceBreakerQuestion? question = _manager.GetTodayQuestion();
        Panel.SceneObject.SetActive(question is not null);
        if (question is null)
            return;

        bool isAnswered = _manager.IsAnswered(question);
        Panel.Setup(question, IceBreakerPanelClicked, context.Resolve<GameNotificationManager>());
        Panel.ShowHighlight(!isAnswered && !question.IsShown);
        Panel.ToggleGiftBoxReward(!isAnswered);
    }

    /// <summary>Questions come as overrides, which otherwise wait for the next change of screen. A level is left alone.</summary>
    private async Task ApplyNewQuestionsAsync()
    {
        var screens = context.Resolve<IScreensManager>();
        for (int tries = 0; tries < MostTries && _manager.GetTodayQuestion() is null; tries++)
        {
            if (tries > 0)
                await Frames.Delay(RetrySeconds, unscaled: true);

            if ((screens.GetCurrentScreenType() & ScreenType.Levels) != 0)
                return;

            await context.Resolve<IConfig>().TriggerOnConfigUpdated();
            if (!screen.IsAlive())
                return;

            SetupIceBreaker();
        }
    }

    private void IceBreakerPanelClicked()
    {
        if (_manager.GetTodayQuestion() is not { } question || screen.TryHandleConnectionProblem())
            return;

        Panel.ShowHighlight(false);
        if (_manager.IsAnswered(question))
        {
            OpenIceBreakerAnswersScreen(question);
            return;
        }

        screen._iceBreakerScreen.Open(question, answer => IceBreakerAnsweredHandler(question, answer));
        Panel.ShowIceBreakerQuestionScreenAnimation();
    }

    /// <summary>The player may have left the chat while the reward was flying.</summary>
    private void OpenIceBreakerAnswersScreen(IceBreakerQuestion question)
    {
        if (!screen.IsAlive() || !screen._teamChatView.IsShown)
            return;

        // It may have been opened meanwhile, and lies above the sheets.
        screen._messageContextDialog.Hide();
        Panel.ShowIceBreakerAnswersScreenAnimation();
        screen._iceBreakerAnswersScreen.Open(question, screen.Chat, Panel.CloseIceBreakerAnswersScreenAnimation);
    }

    /// <summary>Only the first answer counts. The reward is saved together with the mark that it was paid.</summary>
    private void IceBreakerAnsweredHandler(IceBreakerQuestion question, string answer)
    {
        if (_manager.IsAnswered(question) || screen.TryHandleConnectionProblem())
            return;

        if (question.Reward is { } reward)
            _wallet.Earn(reward, "ice_breaker", question.Uid, onShown: () => OpenIceBreakerAnswersScreen(question));
        else
            OpenIceBreakerAnswersScreen(question);

        _manager.MarkAsAnswered(question);
        screen._iceBreakerScreen.HideWithAnimation();
        SetupIceBreaker();
        screen.Chat.Post(new ChatMessageRequest
        {
            MessageType = nameof(MessageType.IceBreakerAnswer),
            Text = answer,
            AdditionalProperties = new() { [ChatProperties.IceBreakerQuestionUid] = question.Uid },
        });
    }
}
