namespace Tilewind.Ui.Rewards;

/// <summary>A component that brings a scroll view to rest on whole pages.</summary>
public interface IPageSnap
{
    bool Enabled { get; set; }

    int CurrentPage { get; set; }
}
