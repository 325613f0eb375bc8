namespace Viruzurive.Core.Assets;

/// <summary>A template from which views are made. It is found by its path.</summary>
public interface ITemplate
{
    /// <summary>The template's path, exactly as the code asks for it: "Metagame/UI/Dialogs/MessageDialog".</summary>
    string path { get; }
}
