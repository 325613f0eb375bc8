namespace Viruzurive.Engine.Controls;

public sealed class TextField : Control
{
    public bool readOnly { get; set; }
}
