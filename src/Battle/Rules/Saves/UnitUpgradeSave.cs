/*
 * Keeps two complete parameter sets apart, each null if the message lacks it.
 */
using ProtoBuf;

namespace Viruzurive.Battle.Rules.Saves;

[ProtoContract]
public sealed class UnitUpgradeSave
{
    [ProtoMember(1)]
    public UnitRpgParamSave? initial { get; set; }

    [ProtoMember(2)]
    public UnitRpgParamSave? actual { get; set; }
}
