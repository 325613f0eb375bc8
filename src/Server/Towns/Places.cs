namespace Viruzurive.Server.Towns;

/// <summary>
/// The other towns' places on a given day, and the strength and gate bonus that go with a place. The places change by themselves from day
/// to day.
/// </summary>
public static class Places
{
    private const int Swing = 6,
        AveragePlace = 20,
        LowestLead = -4;
    private const double LeadOfAPlace = .3;

    /// <summary>
    /// The distances in places between the player and his opponents, which are used in turn. A positive one is below the player.
    /// </summary>
    public static readonly int[] Kinds = [0, 4, -4, 2, -2];

    /// <param name="day">The day, counted from 1970 in UTC.</param>
    /// <returns>The number of the town on each place, the best first.</returns>
    public static int[] On(int day, int towns) =>
        [
            .. Enumerable
                .Range(0, towns)
                .OrderBy(town => town + Swing * Math.Sin(2 * Math.PI * (day / (11.0 + 7 * town % 23) + .382 * town))),
        ];

    /// <summary>
    /// The place that lies the given number of places below another one. Beyond the last place it is counted upwards instead, since the
    /// last players would otherwise only meet each other.
    /// </summary>
    public static int Beside(int place, int below, int towns) =>
        Math.Clamp(place + below > towns ? 2 * towns - place - below : place + below, 1, towns);

    /// <summary>How many levels the town on a place is above or below the average of the other towns.</summary>
    public static double Lead(int place) => Math.Max(LowestLead, (AveragePlace - place) * LeadOfAPlace);

    /// <returns>The level of the gate's bonus; 0 for places without one.</returns>
    public static int BonusLevel(int place) =>
        place switch
        {
            <= 3 => 4,
            <= 10 => 3,
            <= 20 => 2,
            <= 30 => 1,
            _ => 0,
        };
}
