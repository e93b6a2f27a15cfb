namespace Tilewind.Player;

public partial class Profile
{
    /// <summary>Levels won at the first try; null while nobody has counted them.</summary>
    public int? FirstTryWins { get; set; }
}
