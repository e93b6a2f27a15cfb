namespace Tilewind.App;

/// <summary>Can restart the game.</summary>
public interface IRestartable
{
    void Restart(bool logout);
}
