namespace Viruzurive.Bench.Campaign;

/// <summary>When somebody plays, and how long.</summary>
/// <param name="Minutes">On each of his days.</param>
/// <param name="Days">None for every day.</param>
internal sealed record Habit(string Name, int Minutes, DayOfWeek[]? Days = null)
{
    public static readonly Habit[] All = [new("15", 15), new("45", 45), new("weekend", 90, [DayOfWeek.Saturday, DayOfWeek.Sunday])];

    public string Description => Days is null ? $"{Minutes} minutes a day" : $"{Minutes} minutes on Saturday and Sunday";
    public bool PlaysOn(int gameTime) => Days?.Contains(DateTime.UnixEpoch.AddSeconds(gameTime).DayOfWeek) != false;
}
