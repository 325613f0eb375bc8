namespace Viruzurive.Core.Windows.Texts;

/// <summary>A text that says when it changes.</summary>
public interface IChangeableString
{
    event Action OnChanged;

    string value { get; }
}
