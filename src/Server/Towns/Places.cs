namespace Viruzurive.Server.Towns;

/// <summary>Where the other towns stand on a day, and what comes with a place. They rise and fall by themselves.</summary>
public static class Places
{
    private const int Swing = 6,
        AveragePlace = 20,
        LowestLead = -4;
    private const double LeadOfAPlace = .3;

    /// <summary>How many places below the player the next one stands.</summary>
    public static readonly int[] Kinds = [0, 4, -4, 2, -2];

    /// <param name="day">Since 1970, UTC.</param>
    /// <returns>The number of the town on each place, the best first.</returns>
    public static int[] On(int day, int towns) =>
        [
            .. Enumerable
                .Range(0, towns)
                .OrderBy(town => town + Swing * Math.Sin(2 * Math.PI * (day / (11.0 + 7 * town % 23) + .382 * town))),
        ];

    /// <summary>Whoever should come from below the last place comes from as far above it: the last ones would see none but each other.</summary>
    public static int Beside(int place, int below, int towns) =>
        Math.Clamp(place + below > towns ? 2 * towns - place - below : place + below, 1, towns);

    /// <summary>Levels above or below the player's world.</summary>
    public static double Lead(int place) => Math.Max(LowestLead, (AveragePlace - place) * LeadOfAPlace);

    /// <returns>0 for those whose gate has nothing.</returns>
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
