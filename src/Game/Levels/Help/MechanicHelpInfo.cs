namespace Tilewind.Levels.Help;

/// <summary>How one kind of obstacle is explained.</summary>
public abstract class MechanicHelpInfo
{
    /// <summary>Looked at before all others: what lies on top is explained first.</summary>
    public bool IsFirstPriority { get; set; }

    public string NameLocKey { get; set; } = "";

    public string DescriptionLocKey { get; set; } = "";

    /// <summary>How much larger than on the board it is shown.</summary>
    public float PreviewScaleMlt { get; set; } = 2;

    public HelpTriggerType[] TriggerTypes { get; set; } = [HelpTriggerType.DoubleTap, HelpTriggerType.LongHold];

    public HelpTriggerType TriggerType =>
        TriggerTypes.Aggregate(HelpTriggerType.None, static (all, trigger) => all | trigger);

    /// <summary>The first that matches and comes first, else the first of the others.</summary>
    public static TInfo? Find<TInfo>(TInfo[] infos, Predicate<TInfo> matches)
        where TInfo : MechanicHelpInfo =>
        Array.Find(infos, info => info.IsFirstPriority && matches(info))
        ?? Array.Find(infos, info => !info.IsFirstPriority && matches(info));
}
