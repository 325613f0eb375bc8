using System.Globalization;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;

namespace Viruzurive.PlayerView.Heroes.LevelUp;

/// <summary>Says what a hero's choice at a new level brings, in the numbers that his card and a battle show before and after it.</summary>
internal static class GiftInWords
{
    /// <summary>Names the gift with what one more point is worth in a battle.</summary>
    public static string TellGain(HeroGift gift, IHero hero, HeroPropertiesHelper helper, IInterpreter interpreter) =>
        interpreter
            .Translate(gift.paramKey)
            .Replace("{0}", Write(gift.InBattle(helper, gift.Get(hero) + 1) - gift.InBattle(helper, gift.Get(hero))));

    public static string TellEffect(HeroGift gift, IHero hero, HeroPropertiesHelper helper, IInterpreter interpreter)
    {
        int points = gift.Read(hero, true),
            before = gift.InBattle(helper, points),
            after = gift.InBattle(helper, points + 1);
        string text = interpreter.Translate(gift.effectKey);
        if (gift.name != "MIGHT")
            return text.Replace("{0}", Write(before)).Replace("{1}", Write(after));
        // Might by itself is no number that a player meets: he knows his skills.
        (IHeroCommand Skill, string Before, string After)[] skills =
        [
            .. from skill in new[] { hero.firstCommand, hero.secondCommand, hero.thirdCommand }.OfType<IHeroCommand>()
            from operation in Enumerable.Range(0, skill.GetOperationsCount()).Select(skill.GetOperation)
            where operation is { operation: "hp", algorithm: not "abs" }
            select (skill, Power(skill, operation, before), Power(skill, operation, after)),
        ];
        (IHeroCommand Skill, string Before, string After) shown = skills.FirstOrDefault(static skill => skill.Before != skill.After);
        return shown.Skill is null
            ? ""
            : text.Replace("{0}", shown.Before).Replace("{1}", shown.After).Replace("{2}", interpreter.Translate(shown.Skill.nameId));

        string Power(IHeroCommand skill, IHeroSpellOperation operation, int might)
        {
            int least = operation.GetMinPower(might, hero, skill.IsAdjacent(), true),
                most = operation.GetMaxPower(might, hero, skill.IsAdjacent(), true);
            return least == most ? Write(least) : $"{Write(least)} - {Write(most)}";
        }
    }

    private static string Write(int number) => number.ToString(CultureInfo.InvariantCulture);
}
