namespace Tilewind.Meta.Leaderboards;

/// <summary>The weekly tournament at the moment of a request, by which the answer is judged when it comes.</summary>
/// <param name="PeriodEnd">The end of the joined period in Unix milliseconds; 0 for none.</param>
/// <param name="HasEnded">The period was over, so the answer holds its final standings.</param>
/// <param name="PostCount">How many posts had been sent; null while one of them was still under way.</param>
internal readonly record struct WeeklySnapshot(double PeriodEnd, bool HasEnded, int? PostCount);
