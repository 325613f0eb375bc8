namespace Viruzurive.Engine.Clips;

/// <summary>A component through which its whole object can be faded.</summary>
public interface IFadable
{
    float alpha { get; set; }
}
