namespace Viruzurive.Bench.Campaign;

/// <summary>When somebody plays, and how long.</summary>
/// <param name="Minutes">On each of his days.</param>
/// <param name="Days">None for every day.</param>
/// <param name="DaysAfter">How many days he plays on after the last chapter. If there are any, only they are reported.</param>
/// <param name="IsStubborn">
/// He fights on the map with the first three heroes for ever, and takes the weakest neighbour without a thought.
/// </param>
/// <param name="HasPastimes">He also knows the arena, duels, game events, the scales and the new stall.</param>
internal sealed record Habit(
    string Name,
    int Minutes,
    DayOfWeek[]? Days = null,
    int DaysAfter = 0,
    bool IsStubborn = false,
    bool HasPastimes = true
)
{
    public static readonly Habit[] All =
    [
        new("15", 15),
        new("45", 45),
        new("weekend", 90, [DayOfWeek.Saturday, DayOfWeek.Sunday]),
        new("three-15", 15, IsStubborn: true),
        new("three-45", 45, IsStubborn: true),
        new("three-weekend", 90, [DayOfWeek.Saturday, DayOfWeek.Sunday], IsStubborn: true),
        new("after", 45, DaysAfter: 30),
    ];

    public string Description =>
        DaysAfter > 0
            ? $"{DaysAfter} days after the last chapter"
            : $"{Minutes} minutes {(Days is null ? "a day" : "on Saturday and Sunday")}{(IsStubborn ? ", with three heroes" : "")}";

    public bool PlaysOn(int gameTime) => Days?.Contains(DateTime.UnixEpoch.AddSeconds(gameTime).DayOfWeek) != false;
}
