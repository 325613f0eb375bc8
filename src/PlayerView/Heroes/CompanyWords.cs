/*
 * Puts into words what heroes change for one another, as short pieces with an icon, a coloured
 * amount and names. TellOffers and TellOf for a team start from the gifts that Company finds and
 * pass them through Tell, which fills a translated sentence. TellOf for a unit reads the changes
 * already on it, leaves out its own, adds them up by stat and names the givers. Each way ends in
 * Write, which formats the amount, and the pieces are joined into one line, which is empty when
 * there are none.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Definitions;

namespace Viruzurive.PlayerView.Heroes;

/// <summary>Says what heroes do for each other: for a team that is being chosen, and on the card of somebody who fights.</summary>
public sealed class CompanyWords(Company company, HeroPropertiesHelper helper, IInterpreter interpreter) : ObjectUnderProfiler
{
    /// <summary>
    /// Rich text: a coloured dot between pieces, then the colours for a change that helps and one
    /// that harms.
    /// </summary>
    private const string Between = " <color=#7A5F58>\u00b7</color> ",
        Help = "#2E7D32",
        Harm = "#B3261E";

    public static CompanyWords Of(IGameServicesProvider services) =>
        new(
            new(services.Require<IHeroKindredLevelsRepository>()),
            services.Require<HeroPropertiesHelper>(),
            services.Require<IInterpreter>()
        );

    /// <summary>What stands there while nobody in the team changes anything for anybody.</summary>
    public static string Invite() => Localization.Loc("default/ID_COMPANY_NOBODY");

    /// <returns>What a hero gives, whoever goes with him.</returns>
    public string TellOffers(IHero hero) =>
        string.Join(
            Between,
            company.GiftsOf(hero).Where(static gift => gift.Amount != 0).Select(gift => Tell(KeyOf(gift), gift, gift.Amount, gift.Amount))
        );

    /// <returns>A line such as "Humans: +1 might each"; empty when nobody in the team changes anything for anybody.</returns>
    public string TellOf(IReadOnlyList<IHero> team)
    {
        // Gifts of 0 are dropped first, so no piece reads "+0" and they don't count as a giver
        // below.
        CompanyGift[] gifts = [.. team.SelectMany(company.GiftsOf).Where(static gift => gift.Amount != 0)];
        // Nobody gets his own gift, so the least goes to the one who gives most. With gifts of 1,
        // 2 and 3 the sum is 6: the giver of 3 gets 3, the giver of 1 gets 5, and the line shows 3
        // to 5. A race with a single gift is left out, as there is no other giver to share with.
        List<string> told = [];
        // Of one race, each gets what all the others give.
        foreach (
            CompanyGift[] race in gifts.Where(static gift => gift.Reach == CompanyReach.OwnRace).GroupBy(KeyOf).Select(Enumerable.ToArray)
        )
            if (race.Length > 1 && race.Sum(static gift => gift.Amount) is var all)
                told.Add(
                    Tell(KeyOf(race[0]), race[0], all - race.Max(static gift => gift.Amount), all - race.Min(static gift => gift.Amount))
                );
        // These gifts add up into one piece, so 2 and 3 are told as 5. Stat and name come from the
        // first giver.
        if (gifts.Where(static gift => gift.Reach == CompanyReach.LivingEnemies).ToArray() is [{ } first, ..] dead)
            told.Add(Tell(KeyOf(first), first, dead.Sum(static gift => gift.Amount), dead.Sum(static gift => gift.Amount)));
        // Each of these gifts gets its own piece. What touches enemies is told even for a lone
        // hero, but gifts to friends need a second member in the team.
        told.AddRange(
            from gift in gifts
            where
                gift.Reach == CompanyReach.EnemiesBeside
                || gift.Reach is CompanyReach.Friends or CompanyReach.FriendsBeside && team.Count > 1
            select Tell(KeyOf(gift), gift, gift.Amount, gift.Amount)
        );
        return string.Join(Between, told);
    }

    /// <returns>What others change for this unit at the moment, and who they are; empty when nobody does.</returns>
    public string TellOf(Unit unit) =>
        string.Join(
            Between,
            from mod in unit.upgrade.mods
            where mod.modOwnerId != unit.id && mod.stat is not UnitRpgParamMod.Name.inputHealingBonusFixed // comes with regeneration
            group mod by mod.stat into stat
            let names = stat.Select(mod => unit.team.match.units.FirstOrDefault(one => one.id == mod.modOwnerId))
                .OfType<Unit>()
                .Select(static giver => Localization.Loc(GameService.HeroManager.GetShortNameId(giver.hero)))
                .Distinct()
            let sum = stat.Sum(static mod => mod.value)
            select $"{Write(stat.Key, sum, sum, stat.First().operation == UnitRpgParamMod.Operation.Percent, isHelp: sum > 0)} ({string.Join(", ", names)})"
        );

    /// <summary>
    /// Lists the keys that KeyOf puts together at run time. OwnRace is left out because such gifts
    /// use the id of the giver's race instead; a further race therefore has to be added to the
    /// three names here.
    /// </summary>
    [ListsTextKeys]
    internal static IEnumerable<string> ListTextKeys() =>
        Enum.GetValues<CompanyReach>()
            .Where(static reach => reach != CompanyReach.OwnRace)
            .Select(static reach => reach.ToString())
            .Concat(["HUMAN", "ORC", "ELF"])
            .Select(KeyOf);

    /// <summary>
    /// Upper case makes the key independent of how the id is written: "Human" gives
    /// default/ID_COMPANY_HUMAN.
    /// </summary>
    private static string KeyOf(string whom) => $"default/ID_COMPANY_{whom.ToUpperInvariant()}";

    /// <summary>
    /// A gift to the own race needs a giver whose race is set.
    /// </summary>
    private static string KeyOf(CompanyGift gift) =>
        KeyOf(gift.Reach == CompanyReach.OwnRace ? gift.Giver.heroRace!.id : gift.Reach.ToString());

    /// <summary>
    /// The translated sentence takes the amount at {0} and the giver's name at {1}. The amount has
    /// the colour of help even when negative, so a gift of -2 appears as a minus in green. Least
    /// and most differ only for gifts within a race.
    /// </summary>
    private string Tell(string key, CompanyGift gift, int least, int most)
    {
        string nameId = gift.Giver.shortNameId.Length > 0 ? gift.Giver.shortNameId : gift.Giver.nameId;
        return interpreter
            .Translate(key)
            .Replace("{0}", Write(gift.Stat, least, most, gift.IsPercent, isHelp: true))
            .Replace("{1}", interpreter.Translate(nameId));
    }

    /// <summary>Vitality is told in health, and luck in percent: so the field shows them.</summary>
    private string Write(UnitRpgParamMod.Name stat, int least, int most, bool isPercent, bool isHelp)
    {
        (string icon, Func<int, int> shown, string suffix) = stat switch
        {
            UnitRpgParamMod.Name.Vitality when !isPercent => ("health", points => helper.Vitality(points) - helper.Vitality(0), ""),
            UnitRpgParamMod.Name.Luck when !isPercent => ("luck", helper.Luck, "%"),
            UnitRpgParamMod.Name.inputDamageBonus => ("armor", static points => points, ""),
            _ => (stat.ToString().ToLowerInvariant(), (Func<int, int>)(static points => points), isPercent ? "%" : ""),
        };
        // The sign is written separately below, so the number itself goes without one. Vitality is
        // shown as the health it adds over 0 points: if 0 points gave 100 and 2 points 120, this
        // would be 20.
        string amount = Math.Abs(shown(least)).ToString(CultureInfo.InvariantCulture);
        if (least != most)
            amount += "\u2013" + Math.Abs(shown(most)).ToString(CultureInfo.InvariantCulture);
        // The sign comes from the least value and stands once before the whole range, as in +3–5.
        // The colour follows isHelp, not the sign.
        return $"<sprite name=\"{icon}\"><color={(isHelp ? Help : Harm)}>{(least < 0 ? "\u2212" : "+")}{amount}{suffix}</color>";
    }
}
