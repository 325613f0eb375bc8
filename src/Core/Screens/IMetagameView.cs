namespace Viruzurive.Core.Screens;

/// <summary>The screen of the city or of war mode, which lies beneath all other windows.</summary>
public interface IMetagameView
{
    /// <summary>Where windows hang that leave the screen's own counters in sight; none for a screen without such a place.</summary>
    Transform? GetLinkRoot() => null;
}
