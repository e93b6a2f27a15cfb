namespace Tilewind.Meta.DailyTasks.Views;

/// <summary>What a row of the modal shows. The description is already localized.</summary>
public sealed record DailyTaskViewModel(
    string Uid,
    string IconName,
    string Description,
    Dictionary<string, int> Reward,
    int Progress,
    int MaxProgress,
    bool IsClaimed);
