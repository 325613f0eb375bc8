/*
 * Stores a token with its cell, which is written as a CellSave and so needs the model of
 * SaveFormat.
 */
using ProtoBuf;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Saves;

[ProtoContract]
public sealed class TokenSave
{
    [ProtoMember(1)]
    public IntVector2 pos { get; set; }

    [ProtoMember(2)]
    public int id { get; set; }

    /// <summary>The id of the token's kind.</summary>
    [ProtoMember(3)]
    public string tokenId { get; set; } = "";
}
