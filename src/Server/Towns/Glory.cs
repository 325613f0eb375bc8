using Viruzurive.Player.Online;

namespace Viruzurive.Server.Towns;

/// <summary>The glory that a duel is worth, as the player's game has told the server.</summary>
/// <param name="avd">
/// The glory of an attacker who wins; <c>ald</c> is that of one who loses. For defenders, these are <c>vvd</c> and <c>vld</c>.
/// </param>
public sealed record Glory(int avd, int ald, int vvd, int vld, GloryByPlaces[] mods)
{
    /// <summary>The rules until the player's game has sent its own: duels are worth no glory.</summary>
    public static readonly Glory None = new(0, 0, 0, 0, []);

    public static Glory Read(string rewardJson) => ServerAnswer.TryRead(rewardJson, out Glory? glory) ? glory : None;

    public (int attacker, int victim) For(int attackersPlace, int victimsPlace, bool attackerWon)
    {
        int difference = attackersPlace - victimsPlace;
        GloryByPlaces factors = Array.Find(mods, one => difference >= one.min && difference <= one.max)
            ?? new(difference, difference, 1, 1, 1, 1);
        return attackerWon
            ? (Product(avd, factors.avm), Product(vld, factors.vlm))
            : (Product(ald, factors.alm), Product(vvd, factors.vvm));

        static int Product(int points, double factor) => (int)Math.Round(points * factor, MidpointRounding.AwayFromZero);
    }
}

/// <param name="min">The lowest difference between the attacker's place and the defender's for which these factors hold.</param>
public sealed record GloryByPlaces(int min, int max, double avm, double alm, double vvm, double vlm);
