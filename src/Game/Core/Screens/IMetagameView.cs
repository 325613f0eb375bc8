namespace Viruzurive.Game.Core.Screens;

/// <summary>The screen of the city or of war mode, which lies beneath all other windows.</summary>
public interface IMetagameView;
