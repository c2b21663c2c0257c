namespace Lumipa.Bakery;
static class FirebaseManager
{
    public static void SessionStart(string contentName) { }
    public static void ContentsClick(string contentName) { }
    public static void ContentShow(string contentName) { }
    public static void LogEvent(string name) { }
}
