namespace Viruzurive.Bench.Campaign;

/// <summary>The times at which a player plays, and how he does it.</summary>
/// <param name="Minutes">The minutes that he plays on each of his days.</param>
/// <param name="Days">The days on which he plays; none for every day.</param>
/// <param name="DaysAfter">
/// The number of days for which he plays on after the last chapter. If there are any, only they are reported.
/// </param>
/// <param name="IsStubborn">
/// Whether he always fights on the map with his first three heroes, and takes the weakest neighbour without further thought.
/// </param>
/// <param name="HasPastimes">Whether he also plays the arena, duels and game events, and uses the exchange and the special offers.</param>
/// <param name="TakesPresents">Whether he takes the store's presents: always the most gold that it has.</param>
internal sealed record Habit(
    string Name,
    int Minutes,
    DayOfWeek[]? Days = null,
    int DaysAfter = 0,
    bool IsStubborn = false,
    bool HasPastimes = true,
    bool TakesPresents = false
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
        new("presents", 45, TakesPresents: true),
    ];

    public string Description =>
        DaysAfter > 0
            ? $"{DaysAfter} days after the last chapter"
            : $"{Minutes} minutes {(Days is null ? "a day" : "on Saturday and Sunday")}{(IsStubborn ? ", with three heroes" : "")}{(TakesPresents ? ", with presents" : "")}";

    public bool PlaysOn(int gameTime) => Days?.Contains(DateTime.UnixEpoch.AddSeconds(gameTime).DayOfWeek) != false;
}
