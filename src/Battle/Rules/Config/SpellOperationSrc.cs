namespace Viruzurive.Battle.Rules.Config;

/// <summary>
/// One row of a spell: what it does to which targets. Numbers are kept as texts, since an empty one can mean something other than 0: an
/// empty longest range has no limit.
/// </summary>
public sealed record SpellOperationSrc
{
    public int index { get; init; }

    /// <summary>The step of the spell in which the row acts, from 1 without a gap.</summary>
    public int order { get; init; }
    public string target { get; init; } = "";
    public string shape { get; init; } = "";
    public string range { get; init; } = "";
    public string rane_max { get; init; } = "";
    public string operation { get; init; } = "";
    public string algorithm { get; init; } = "";
    public string value { get; init; } = "";
    public string value_max { get; init; } = "";
    public bool freeze { get; init; }
    public string duration_turn { get; init; } = "";
    public string duration_round { get; init; } = "";
    public bool caster_luck { get; init; }
    public bool target_luck { get; init; }
    public bool deferred { get; init; }
    public string mod { get; init; } = "";
    public string spell_audio_type { get; init; } = "";
    public string hit_audio_type { get; init; } = "";
}
