namespace Tilewind.App;

/// <summary>Can begin the game anew.</summary>
public interface IRestartable
{
    void Restart(bool logout);
}
