/*
 * Compares the names of sounds that battles ask for with the sound table, and reports what is
 * missing, unused or set twice. Run first checks the voice triggers, then the sounds that the code
 * names itself, in both directions, and at last the music and voices of each hero and the sounds
 * of each spell. NamesOf builds a spell's names from its operations.
 */
using Viruzurive.Art.Fields;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.BattleView.Sounds;
using Viruzurive.BattleView.Sounds.Voices;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Sound;

namespace Viruzurive.Tools.Check;

/// <summary>
/// Checks that every sound that a battle asks for exists, and that every battle sound is used. Otherwise only somebody who plays and
/// listens would notice.
/// </summary>
internal sealed class BattleSoundsCheck : IContentCheck
{
    private const string Heroes = "Configs/Heroes.json";
    private const string Spells = "Configs/SpellsConfig.json";
    private const string Voices = "Configs/VoiceoversTriggersConfig.json";

    public void Run(ContentReport report)
    {
        // A kind of trigger is reported once, however often it is repeated. If the file can't be
        // read, there is nothing to count.
        foreach (
            var moment in (report.Read<VoiceoversTriggersConfig>(Voices)?.triggers ?? [])
                .CountBy(trigger => trigger.type)
                .Where(moment => moment.Value > 1)
        )
            report.Fault(Voices, moment.Key.ToString(), "stands there more than once.");
        BattleContent battle = BattleContent.Load(report.Content);
        SoundLibrary sounds = new(report.Content);
        // Takes the names by reflection, so a new public property of NameAudioHelper is checked
        // without any change here. It must be static and a string, or this line throws.
        HashSet<string> heard =
        [
            .. typeof(NameAudioHelper).GetProperties().Select(static name => (string)name.GetValue(null)!),
            .. FieldPictures.Lands.Select(NameAudioHelper.StepSound),
        ];
        foreach (string name in heard.Where(name => !sounds.table.groups.ContainsKey(name)))
            report.Fault(SoundLibrary.Table, name, "is played in battles, and isn't there.");
        foreach (string name in (sounds.FindSet("Battle") ?? []).Except(heard))
            report.Fault(SoundLibrary.Table, name, "is brought to every battle and never heard.");
        foreach (HeroPropertiesSrc hero in battle.heroes)
            Look(report, sounds, hero);
        // A sound that several operations of one spell share is reported once for that spell.
        foreach (SpellSrc spell in battle.spells)
        foreach (string name in NamesOf(spell).Distinct().Where(name => sounds.FindSet(name) is null))
            report.Fault(Spells, spell.id, $"plays the sound '{name}', which isn't there.");
    }

    private static void Look(ContentReport report, SoundLibrary sounds, HeroPropertiesSrc hero)
    {
        if (hero.musicTheme is { Length: > 0 } theme && sounds.FindSong(theme) is null)
            report.Fault(Heroes, hero.id, $"has the music '{theme}', which isn't there.");
        // A hero with no set, or with one that isn't found, has no voices here, so each voice
        // group that he names is reported.
        IReadOnlyList<string> voices = hero.voiceoversCreatorName is { Length: > 0 } set ? sounds.FindSet(set) ?? [] : [];
        foreach (string voice in new[] { hero.joyVoiceoversGroup, hero.neutralVoiceoversGroup, hero.painVoiceoversGroup })
            if (voice is { Length: > 0 } && !voices.Contains(voice))
                report.Fault(Heroes, hero.id, $"speaks with '{voice}', which its set '{hero.voiceoversCreatorName}' lacks.");
    }

    /// <summary>
    /// An operation with the animation "throw", the cast "fire" and no hit of its own gives
    /// cast_throw_fire, bullet_fire and hit_fire. Without an animation the first is left out;
    /// without a cast only a hit of its own remains.
    /// </summary>
    private static IEnumerable<string> NamesOf(SpellSrc spell)
    {
        foreach (SpellOperationSrc operation in spell.operations)
        {
            string cast = operation.spell_audio_type ?? "";
            // An empty hit takes the type of the cast, so silence on impact has to be asked for
            // with "off".
            string hit = operation.hit_audio_type is { Length: > 0 } own ? own : cast;
            if (cast.Length > 0 && spell.animation_type is { Length: > 0 } animation)
                yield return Join($"cast_{animation}", cast);
            if (cast.Length > 0)
                yield return Join("bullet", cast);
            if (hit.Length > 0 && hit != "off")
                yield return Join("hit", hit);
        }
    }

    /// <summary>
    /// The type "none" means the plain sound: "bullet" and not "bullet_none".
    /// </summary>
    private static string Join(string beginning, string type) => type == "none" ? beginning : $"{beginning}_{type}";
}
