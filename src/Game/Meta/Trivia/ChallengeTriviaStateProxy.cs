using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Trivia;

/// <summary>The player's state in the trivia challenges.</summary>
public sealed partial class ChallengeTriviaStateProxy(PBPlayer player)
{
    private readonly PBPlayer _player = player;

    public int CurrentWinCount => State.CurrentWinCount;

    public bool IntroductionAlreadyShown => State.IntroductionAlreadyShown;

    public int LastShownScore => State.LastShownScore;

    private ChallengeTriviaState State => _player.ChallengeTriviaState ??= new ChallengeTriviaState();
}
