/*
 * Supplies the names under which a battle's sounds are played. Most are fixed strings, while those
 * of steps and spells are worked out from the land, the spell and its operation. Cast, bullet and
 * hit names start with their kind, to which the operation's audio type is joined. An empty type
 * gives an empty name, which callers have to take as silence. Nothing here checks that a sound of
 * the resulting name exists.
 */
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Spells;

namespace Viruzurive.BattleView.Sounds;

/// <summary>Names of the battle's sounds. An empty one is silence.</summary>
public static class NameAudioHelper
{
    /// <summary>
    /// Not silence: this type picks the bare name, such as "hit", without a suffix.
    /// </summary>
    private const string None = "none";
    /// <summary>
    /// Compared only with the hit type; in a cast or bullet type it would be an ordinary suffix.
    /// </summary>
    private const string Off = "off";

    public static string HeroDeath => "hero_death";
    public static string Grave => "grave";
    public static string KindredNomads => "kindred_nomads";
    public static string KindredWise => "kindred_wise";
    public static string KindredFeat => "kindred_feat";
    public static string KindredDamned => "kindred_damned";
    public static string KindredChampions => "kindred_champions";
    public static string SpellLuck => "spell_luck";
    public static string SpellEvade => "spell_evade";
    public static string MovepointsRefill => "luck_movepoints_refill";
    public static string CriticalStrike => "critical_attack";
    public static string ResourcesGetAir => "resources_get_air";
    public static string ResourcesGetEarth => "resources_get_earth";
    public static string ResourcesGetFire => "resources_get_fire";
    public static string ResourcesGetWater => "resources_get_water";
    public static string ResourcesGetAll => "resources_get_all";
    public static string ResourcesGetHealth => "resources_get_health";
    public static string ResourcesGetMove => "resources_get_move";
    public static string BattleUiVsScreen => "battle_ui_start_vs_screen";
    public static string BattleUiBigAvatarChange => "battle_ui_big_avatar_change";
    public static string BattleUiMiniAvatarsChange => "battle_ui_mini_avatars_change";
    public static string BattleUiInactiveSpell => "battle_ui_inactive_spell";
    public static string BattleUiTurnChange => "battle_ui_turn_change";
    public static string BattleUiRound => "battle_ui_round";
    public static string BattleUiWin => "battle_ui_win";
    public static string BattleUiDefeat => "battle_ui_defeat";
    public static string BattleUiWinRewards => "battle_ui_win_rewards_open";
    public static string BattleUiDefeatRewards => "battle_ui_defeat_rewards_open";

    /// <summary>The sound of a step on the ground of a land.</summary>
    public static string StepSound(string? land) =>
        land switch
        {
            "desert" => "step_sand",
            "pass" => "step_snow",
            "embers" => "step_stone",
            _ => "step_grass",
        };

    /// <summary>
    /// Animation type "wave" with audio type "fire" gives "cast_wave_fire"; with "none" it gives
    /// "cast_wave".
    /// </summary>
    public static string HeroCastSound(Spell spell, Operation op)
    {
        // Both parts are needed, or the name would end in a bare underscore.
        if (string.IsNullOrEmpty(spell.animation_type) || string.IsNullOrEmpty(op.spell_audio_type))
            return "";
        string cast = $"cast_{spell.animation_type}";
        return op.spell_audio_type == None ? cast : $"{cast}_{op.spell_audio_type}";
    }

    public static string SpellBulletSound(Spell spell, Operation op) => Of("bullet", op.spell_audio_type);

    /// <summary>
    /// "off" has to be caught before Of, which would turn it into "hit_off".
    /// </summary>
    public static string SpellHitSound(Spell spell, Operation op) => op.hit_audio_type == Off ? "" : Of("hit", op.hit_audio_type);

    /// <summary>
    /// Null counts as empty, so a missing type is silent too.
    /// </summary>
    private static string Of(string kind, string? type) =>
        string.IsNullOrEmpty(type) ? ""
        : type == None ? kind
        : $"{kind}_{type}";
}
