namespace Viruzurive.Core.Screens;

/// <summary>The base of the main screens, that of the city and that of war mode.</summary>
public abstract class MetagameView : Widget, IMetagameView;
