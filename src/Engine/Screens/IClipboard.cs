namespace Viruzurive.Engine.Screens;

/// <summary>What was copied last, here or in another program.</summary>
public interface IClipboard
{
    string text { get; set; }
}
