namespace Tilewind.Levels.Help;

/// <summary>Describes the help for one kind of obstacle.</summary>
public abstract class MechanicHelpInfo
{
    /// <summary>Whether this entry is checked before the others, so that what lies on top is explained first.</summary>
    public bool IsFirstPriority { get; set; }

    public string NameLocKey { get; set; } = "";

    public string DescriptionLocKey { get; set; } = "";

    /// <summary>The scale of the preview relative to the size on the board.</summary>
    public float PreviewScaleMlt { get; set; } = 2;

    public HelpTriggerType[] TriggerTypes { get; set; } = [HelpTriggerType.DoubleTap, HelpTriggerType.LongHold];

    public HelpTriggerType TriggerType =>
        TriggerTypes.Aggregate(HelpTriggerType.None, static (all, trigger) => all | trigger);

    /// <summary>Returns the first matching entry with first priority, or else the first other match.</summary>
    public static TInfo? Find<TInfo>(TInfo[] infos, Predicate<TInfo> matches)
        where TInfo : MechanicHelpInfo =>
        Array.Find(infos, info => info.IsFirstPriority && matches(info))
        ?? Array.Find(infos, info => !info.IsFirstPriority && matches(info));
}
