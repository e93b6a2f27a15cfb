using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Wallet;

/// <summary>Wins in a row that lead to the super disco ball.</summary>
public sealed partial class SdbStateProxy(PBPlayer player)
{
    private readonly PBPlayer _player = player;

    public int CurrentWinCount => State.CurrentWinCount;

    public bool IntroductionAlreadyShown => State.IntroductionAlreadyShown;

    public int LastShownScore => State.LastShownScore;

    public bool SdbEnabled => State.SdbEnabled;

    private SdbState State => _player.SdbState ??= new SdbState();
}
