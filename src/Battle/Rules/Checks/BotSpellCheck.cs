using System.Globalization;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Content;

namespace Viruzurive.Battle.Rules.Checks;

/// <summary>
/// Finds spells of fighters that no bot would ever cast. Bots look at what a spell does to the health and the elements of both sides, and to the
/// steps and the lasting wounds of the enemy; whatever else it does, they don't see.
/// </summary>
internal sealed class BotSpellCheck(BattleContent content)
{
    public IEnumerable<ContentFault> Run()
    {
        HashSet<string> used = [.. content.heroes.SelectMany(hero => (string[])[hero.command1, hero.command2, hero.command3])];
        foreach (SpellSrc spell in content.spells)
            if (used.Contains(spell.id) && !IsRandom(spell) && !spell.operations.Any(operation => IsSeen(operation, spell)))
                yield return new("Configs/SpellsConfig.json", spell.id, "it changes nothing that bots look at, so they never cast it");
    }

    private static bool IsRandom(SpellSrc spell) => spell.input is "random_enemy" or "random_ally";

    private static bool IsSeen(SpellOperationSrc operation, SpellSrc spell)
    {
        if (operation.freeze) return false;
        string number = operation.value.Length > 0 ? operation.value : operation.value_max;
        if (!int.TryParse(number, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) || value == 0) return false;
        (bool friends, bool enemies) = ReachOf(operation.target, spell.input);
        return operation.operation switch
        {
            // What comes later counts only as a wound that lasts.
            "hp" or "hp.stat" => value < 0 ? enemies : friends && !operation.deferred,
            "random" or "fire" or "air" or "earth" or "water" => !operation.deferred && (value < 0 ? enemies : friends),
            "move" => !operation.deferred && value < 0 && enemies,
            _ => false,
        };
    }

    private static (bool Friends, bool Enemies) ReachOf(string target, string input) => target switch
    {
        "target" => input switch { "enemy" => (false, true), "ally" or "ally_no_caster" => (true, false), _ => (true, true) },
        "caster" or "all_ally" or "all_ally_no_caster" or "random_ally" or "random_ally_no_caster" => (true, false),
        "all_enemy" or "random_enemy" => (false, true),
        _ => (true, true),
    };
}
