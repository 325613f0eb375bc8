namespace Viruzurive.Core.Assets;

/// <summary>Something that views are made from, found by its path.</summary>
public interface ITemplate
{
    /// <summary>What the code asks for, letter for letter: "Metagame/UI/Dialogs/MessageDialog".</summary>
    string path { get; }
}
