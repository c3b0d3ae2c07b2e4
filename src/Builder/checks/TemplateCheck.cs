using Brenk;
using Motor;

namespace Builder;

/// <summary>Lets the engine read all templates, scenes and what they are made of: it knows every component and its fields.</summary>
static class TemplateCheck
{
    static readonly string[] Kinds = [".tmpl", ".motor", ".anim", ".controller", ".mat", ".shader", ".asset"];

    public static void All(string output, Output into)
    {
        using var engine = new Headless(Setup.Options(content: output) with { FirstScene = "" });
        SkillLooks.Describe();
        var known = engine.Log.Count;
        var motion = new MotionCheck(into);
        foreach (var file in Files.Below(new DirectoryInfo(output)).Where(file => Kinds.Contains(file.Extension)).Select(file => Files.NameIn(output, file.FullName)))
            motion.Add(file, Assets.Find(file));
        motion.Tell();

        foreach (var line in engine.Log.Skip(known).Where(line => line.Level != LogLevel.Info).Select(line => line.Text.Replace(output + Path.DirectorySeparatorChar, "")))
        {
            // Whether texts can be read has been looked at before.
            if (line.IndexOf(" is damaged and left out: ") is > 0 and var end && !TextFile.IsOne(line[..end]))
                into.Unreadable(line);
            else
                into.Problem(line);
        }
    }
}
