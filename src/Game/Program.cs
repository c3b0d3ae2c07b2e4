using Brenk;

const string Title = "一壶守山 Teapot Watch";

if (args is ["--help"])
{
    Console.WriteLine("""
        Game                  plays
        Game --check <file>   plays for a moment, writes the picture to a file and ends: 0 when there was something to see
        Game --first-picture  ends after the first picture, to see how long that takes
        """);
    return 0;
}

try
{
    if (args is ["--check", var picture])
    {
        var check = new Check(picture);
        var code = Desktop.Run(Setup.Options(), Title, 1136, 640, check.Begin);
        return code != 0 ? code : check.Result;
    }

    if (args is ["--first-picture"])
        return Desktop.Run(Setup.Options(), Title, 1136, 640, Engine.Quit);

    return Desktop.Run(Setup.Options(Setup.UserFolder), Title, 1136, 640);
}
catch (DirectoryNotFoundException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
