/*
 * Nests a whole UnitSave for the book's unit, null when absent.
 */
using ProtoBuf;

namespace Viruzurive.Battle.Rules.Saves;

[ProtoContract]
public sealed class SpellBookSave
{
    [ProtoMember(1)]
    public UnitSave? spellbookUnit { get; set; }

    [ProtoMember(2)]
    public bool isEnabled { get; set; }
}
