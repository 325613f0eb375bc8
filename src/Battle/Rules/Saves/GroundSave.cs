/*
 * Stores the ground of a saved battle as a list of its tokens.
 */
using ProtoBuf;

namespace Viruzurive.Battle.Rules.Saves;

[ProtoContract]
public sealed class GroundSave
{
    [ProtoMember(1)]
    public List<TokenSave> tokens { get; } = [];
}
