// Without this the name is taken for the one that file searches use.
global using MatchType = Tilewind.Match3.Model.Matches.MatchType;
