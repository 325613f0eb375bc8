using ProtoBuf;

namespace Viruzurive.Battle.Rules.Saves;

/// <summary>The timer of the player's turn.</summary>
[ProtoContract]
public sealed class TimeOutSave
{
    /// <summary>The seconds that are left.</summary>
    [ProtoMember(1)]
    public int left { get; set; }

    [ProtoMember(2)]
    public bool active { get; set; }
}
